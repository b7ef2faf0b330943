namespace Game.Meta;

/// <summary>The tracks of any pass: a head for each with its price, the rungs, and a button that collects everything.</summary>
public sealed class PassBoard : Widget
{
    private static readonly Color[] TrackColors = [Theme.ColorOf("rare"), Theme.ColorOf("legendary"), Theme.ColorOf("epic")];

    private Func<PassLadder> _ladder = null!;

    /// <summary>Raised after a claim.</summary>
    public Signal Changed { get; } = new();

    private PassBoardComponents Parts => field ??= PassBoardComponents.Bind(this);

    /// <summary>Shows the ladder, which is asked for anew after every tap.</summary>
    public void Show(Func<PassLadder> ladderOf)
    {
        _ladder = ladderOf;
        var ladder = ladderOf();
        Parts.Heads.Show([.. ladder.Tracks.Index()], (head, track) => FillHead(head, track.Item, track.Index));
        Parts.Scroll.Show(ladder.Steps, (PassBoardComponents.Rung rung, PassStep step) => FillRung(rung, ladder, step));
        Parts.CollectAll.Interactable = ladder.HasClaimable;
    }

    /// <summary>Goes to the first prize that waits, or to the last rung reached.</summary>
    public void Present()
    {
        var ladder = _ladder();
        var waiting = ladder.Claimable().FirstOrDefault().Step ?? ladder.Steps.LastOrDefault(ladder.IsReached);
        Parts.Scroll.GotoItem(ladder.Steps.TakeWhile(step => waiting != null && step != waiting).Count(), hasAni: false);
        Parts.Scroll.Cascade();
    }

    protected override void OnBuilt() => Parts.CollectAll.Clicked.Add(() => Celebrate(_ladder().ClaimAll()));

    private static void FillHead(PassBoardComponents.Head head, PassTrack track, int index)
    {
        head.Root.Name = $"Track{index}";
        head.Paper.Color = TrackColors[index];
        head.Title.Key = track.TitleKey;
        head.Owned.Active = track.IsOwned;
        head.Buy.Active = !track.IsOwned;
        if (!track.IsOwned)
        {
            head.Buy.ShowProduct(track.Product);
            head.Buy.Clicked.Set(track.Buy!);
        }
    }

    private void FillRung(PassBoardComponents.Rung rung, PassLadder ladder, PassStep step)
    {
        rung.Root.Name = $"Step{step.Id}";
        rung.Number.Text = $"{step.Number}";
        rung.Rope.Color = rung.Knot.Color = Theme.ColorOf(ladder.IsReached(step) ? "sign-1" : "paper-line");
        rung.Cells.Show([.. ladder.Tracks.Index()], (cell, track) =>
        {
            cell.Paper.Color = Color.Lerp(TrackColors[track.Index], Color.White, ladder.IsReached(step) ? 0.45f : 0.8f);
            step.Prizes[track.Index].ShowOn(cell.Card);
            cell.Card.Name = $"Prize{step.Id}_{track.Index}";
            cell.Card.OpensTips = false;
            cell.Card.IsClaimed = track.Item.IsClaimed(step.Id);
            cell.Card.IsChosen = cell.Dot.ActiveValue = ladder.CanClaim(step, track.Index);
            cell.Padlock.Active = !track.Item.IsOwned;
            cell.Card.Clicked.Set(() => OnPrizeTapped(cell.Card, step, track.Index));
        });
    }

    private void OnPrizeTapped(ItemCard card, PassStep step, int track)
    {
        var ladder = _ladder();
        if (ladder.CanClaim(step, track))
        {
            Celebrate(ladder.Claim(step, track));
        }
        else if (card.Item is { } item)
        {
            UICommonTools.ClickDropItem(item, card.Position);
        }
        else
        {
            var text = Localization.Format("task_box_surprise_desc", step.Prizes[track].Num);
            UIManager.GetInstance().Open<UITipsBubbleView>(new UITipsBubbleModel(card.Look.Icon, "task_box_surprise", text, card.Position));
        }
    }

    private void Celebrate(DropResult goods)
    {
        Show(_ladder);
        Changed.Raise();
        if (goods.Items.Count > 0)
        {
            UICommonTools.ShowRewards(goods);
        }
    }
}
