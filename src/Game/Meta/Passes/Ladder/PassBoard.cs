/*
 * Draws a PassLadder as a scrolling table with one column per track, and carries out claims on it.
 * Show must come first: it keeps the function that makes ladders, then fills the heads, the
 * collect button and the rows. Taps on a prize and on the collect button ask that function for a
 * fresh ladder; a claim grants, redraws through Show, scrolls, raises Changed and then presents
 * the goods. _rows ties each scroll index to its step, so drawing and scrolling both go through
 * it.
 */
namespace Game.Meta;

/// <summary>The tracks of any pass: a head for each with its price, the rungs, and a button that collects everything.</summary>
public sealed class PassBoard : Widget
{
    private const float CollectAllHeight = 110;
    private const float CardSize = 128;
    private const float SmallCardSize = 88;
    /// <summary>
    /// Up to two prizes in a cell are drawn at 128; from three on, all of them shrink to 88.
    /// </summary>
    private const int MostLargeCards = 2;

    /// <summary>
    /// Indexed by track, so a ladder may have at most three tracks.
    /// </summary>
    private static readonly Color[] TrackColors = [Theme.ColorOf("rare"), Theme.ColorOf("legendary"), Theme.ColorOf("epic")];

    /// <summary>
    /// The flat list behind the scroll view, where a step with a chapter takes two rows: three
    /// steps, the first with a chapter, make four rows.
    /// </summary>
    private readonly List<(PassStep Step, bool IsHead)> _rows = [];
    /// <summary>
    /// Set by Show; CollectAll, prize taps and GoToPrize call it, so none of them may run earlier.
    /// </summary>
    private Func<PassLadder> _ladder = null!;

    /// <summary>How many prizes must wait for the button that collects them all; without a number there is none.</summary>
    public int CollectAllFrom { get; set; } = int.MaxValue;

    /// <summary>Shows a hero who cannot be claimed now, or has been, in place of the usual tips.</summary>
    public Action<int, bool>? PreviewsRole { get; set; }

    /// <summary>Presents a hero whom a claim has brought, in place of the usual pop-up.</summary>
    public Action<int>? PresentsNewRole { get; set; }

    /// <summary>The rung to present, if not the first prize that waits or the last rung reached; -1 stays where the board is.</summary>
    public Func<int>? Aim { get; set; }

    /// <summary>Shows in the screen itself what has been claimed; without one the common pop-up does.</summary>
    public UIOpenBoxPopUpPanel? Rewards { get; set; }

    /// <summary>The sprite of the pass at the head of the numbers.</summary>
    public string Icon { set => Parts.Emblem.Show(value); }

    /// <summary>Raised after a claim.</summary>
    public Signal Changed { get; } = new();

    private PassBoardComponents Parts => field ??= PassBoardComponents.Bind(this);

    /// <summary>Tells a player who taps a prize what it is.</summary>
    public static void Explain(ItemCard card, PassPrize prize)
    {
        if (prize.Kind == PassPrize.Toy)
        {
            ShowToy(prize);
        }
        else if (prize.Tips.TitleKey.Length > 0)
        {
            ShowBubble(card, prize.Tips.TitleKey, Localization.Format(prize.Tips.TextKey, prize.Num));
        }
        else if (card.Item is { } item)
        {
            UICommonTools.ClickDropItem(item, card.Position);
        }
        else
        {
            // Left for a card without an item, such as a surprise, whose Num fills the text.
            ShowBubble(card, "task_box_surprise", Localization.Format("task_box_surprise_desc", prize.Num));
        }
    }

    /// <summary>Shows the ladder, which is asked for anew after every tap.</summary>
    public void Show(Func<PassLadder> ladderOf)
    {
        _ladder = ladderOf;
        var ladder = ladderOf();
        Parts.Heads.Show([.. ladder.Tracks.Index()], (head, track) => FillHead(head, track.Item, track.Index));
        // Take stops counting at the threshold: with 3, five waiting prizes count as 3 and show
        // the button. At int.MaxValue the numbers do not meet in practice; at 0 they always do, so
        // the button stays and merely rests while nothing waits.
        Parts.CollectAll.Active = ladder.Claimable().Take(CollectAllFrom).Count() == CollectAllFrom;
        Parts.CollectAll.RestsFor(ladder.HasClaimable ? null : "rest_nothing_yet");
        Parts.Scroll.Bottom = Parts.CollectAll.Active ? CollectAllHeight : 0;
        ShowRows(ladder);
    }

    /// <summary>Goes to the rung that matters most now.</summary>
    public void Present()
    {
        GoToPrize(hasAni: false);
        Parts.Scroll.Cascade();
    }

    public void GoToTop() => Parts.Scroll.GotoItem(0);

    /// <summary>Lets the padlocks of a track that has just been bought burst off.</summary>
    public void PlayUnlock(int track)
    {
        Parts.Heads[track].Root.Bump();
        // Rows out of view are not animated; FillSlot sets their padlocks when they are filled.
        foreach (var slot in Parts.Scroll.ShownRows.OfType<PassBoardComponents.Rung>().SelectMany(rung => rung.Cells[track].Slots))
        {
            slot.Padlock.BurstOff(slot.Sparkle);
        }
    }

    public void CollectAll()
    {
        var ladder = _ladder();
        // The prizes are listed before ClaimAll runs, since Claimable is lazy and would leave them
        // out once they are marked as claimed.
        Claim([.. ladder.Claimable().Select(due => due.Step.Prizes[due.Track])], ladder.ClaimAll);
    }

    protected override void OnBuilt() => Parts.CollectAll.Clicked.Add(CollectAll);

    private static void FillHead(PassBoardComponents.Head head, PassTrack track, int index)
    {
        head.Root.Name = $"Track{index}";
        head.Paper.Color = TrackColors[index];
        head.Title.Key = track.TitleKey;
        head.Owned.Active = track.IsOwned;
        head.Buy.Active = !track.IsOwned && track.Buy != null;
        head.Padlock.Active = !track.IsOwned && track.Buy == null;
        if (track.Buy is { } buy)
        {
            head.Buy.ShowProduct(track.Product);
            head.Buy.Clicked.Set(buy);
        }
    }

    private static void FillHead(PassBoardComponents.Chapter head, PassChapter chapter)
    {
        head.Title.Key = chapter.TitleKey;
        head.Picture.Show(chapter.Picture);
        head.Shade.Active = head.Padlock.Active = chapter.IsAhead;
    }

    private void ShowRows(PassLadder ladder)
    {
        _rows.Clear();
        foreach (var step in ladder.Steps)
        {
            if (step.Chapter != null)
            {
                _rows.Add((step, IsHead: true));
            }

            _rows.Add((step, IsHead: false));
        }

        var rungs = Parts.Scroll.UseTemplate((PassBoardComponents.Rung rung, int index) => FillRung(rung, ladder, _rows[index].Step));
        var heads = Parts.Scroll.UseTemplate((PassBoardComponents.Chapter head, int index) => FillHead(head, _rows[index].Step.Chapter!));
        // The list is refreshed after each claim, so the scroll position is kept instead of being
        // reset.
        Parts.Scroll.RefreshItemList(
            _rows.Count, isResetPos: false, index => new RecycleScrollView.ItemInfo(_rows[index].IsHead ? heads : rungs));
    }

    /// <summary>
    /// Heads are skipped because they share their step with the rung below them. A null step
    /// matches no Id and gives -1.
    /// </summary>
    private int RowOf(PassStep? step) => _rows.FindIndex(row => !row.IsHead && row.Step.Id == step?.Id);

    private void FillRung(PassBoardComponents.Rung rung, PassLadder ladder, PassStep step)
    {
        rung.Root.Name = $"Step{step.Id}";
        rung.Number.Text = step.Label ?? (ladder.NumberKey is { } key ? Localization.Format(key, step.Number) : $"{step.Number}");
        UIHelper.SetImage(rung.Icon, ladder.Icon);
        rung.Rope.Color = rung.Knot.Color = Theme.ColorOf(ladder.IsReached(step) ? "sign-1" : "paper-line");
        rung.Cells.Show([.. ladder.Tracks.Index()], (cell, track) =>
        {
            cell.Paper.Color = Color.Lerp(TrackColors[track.Index], Color.White, ladder.IsReached(step) ? 0.45f : 0.8f);
            // Surprises and toys have no Contents, yet need one slot to be drawn in.
            cell.Slots.Count = Math.Max(1, step.Prizes[track.Index].Contents.Count);
            foreach (var (index, slot) in cell.Slots.Index())
            {
                FillSlot(slot, ladder, step, track.Index, index, cell.Slots.Count);
            }
        });
    }

    private void FillSlot(PassBoardComponents.Slot slot, PassLadder ladder, PassStep step, int track, int index, int count)
    {
        var prize = step.Prizes[track];
        slot.Root.Size = new Vector2(count > MostLargeCards ? SmallCardSize : CardSize);
        slot.Card.Name = $"Prize{step.Id}_{track}" + (index == 0 ? "" : $"_{index}");
        // The first slot shows the prize as a whole, which also covers surprises and toys; later
        // slots exist only for prizes with several contents.
        if (index == 0)
        {
            prize.ShowOn(slot.Card);
        }
        else
        {
            slot.Card.Show(prize.Contents[index]);
        }

        slot.Card.IsClaimed = ladder.Tracks[track].IsClaimed(step.Id);
        slot.Card.IsChosen = slot.Dot.ActiveValue = ladder.CanClaim(step, track);
        slot.Padlock.Active = !ladder.Tracks[track].Opens(step.Id);
        slot.Card.Clicked.Set(() => OnPrizeTapped(slot.Card, step, track));
    }

    private void OnPrizeTapped(ItemCard card, PassStep step, int track)
    {
        // The card may have been filled a while ago, so the tap is judged by a fresh ladder.
        var (ladder, prize) = (_ladder(), step.Prizes[track]);
        if (ladder.CanClaim(step, track))
        {
            Claim([prize], () => ladder.Claim(step, track));
        }
        else if (prize.Kind == PassPrize.Role && PreviewsRole != null)
        {
            PreviewsRole(prize.Param1[0], ladder.Tracks[track].IsClaimed(step.Id));
        }
        else
        {
            Explain(card, prize);
        }
    }

    private static void ShowBubble(ItemCard card, string titleKey, string text) =>
        UIManager.GetInstance().Open<UITipsBubbleView>(new UITipsBubbleModel(card.Look.Icon, titleKey, text, card.Position));

    private static void ShowToy(PassPrize toy) => UITipsHelper.DisplayTips(UITipsType.Toy, toy.Param1[0], toy.Param2[0]);

    private void Claim(IReadOnlyList<PassPrize> prizes, Func<DropResult> claim)
    {
        // Only a claim of one single hero counts; collecting several prizes gives 0 and so the
        // ordinary display.
        var role = prizes is [{ Kind: PassPrize.Role }] ? prizes[0].Param1[0] : 0;
        // Asked before claim() runs, because afterwards the hero just granted could already count
        // as owned.
        var isNewRole = role > 0 && !RoleProxy.GetInstance().IsOwnThisRole(role);
        var goods = claim();
        Show(_ladder);
        GoToPrize(hasAni: true);
        Changed.Raise();
        if (isNewRole && PresentsNewRole != null)
        {
            PresentsNewRole(role);
        }
        else if (Rewards != null)
        {
            // Granting a toy returns an empty DropResult, so toys are passed separately from
            // goods.Items.
            Rewards.Display(
                goods.Items, prizes.Where(prize => prize.Kind == PassPrize.Toy).Select(toy => (toy.Param1[0], toy.Param2[0])));
        }
        else if (goods.Items.Count > 0)
        {
            UICommonTools.ShowRewards(goods);
        }
    }

    private void GoToPrize(bool hasAni)
    {
        if (Aim != null)
        {
            // An Aim of -1 finds no step, so RowOf gives -1 as well.
            Parts.Scroll.GotoItem(RowOf(_ladder().Steps.ElementAtOrDefault(Aim())), hasAni, toMiddle: true);
            return;
        }

        var ladder = _ladder();
        // After a claim the board moves only if another prize waits. When it is first presented
        // with none waiting, it goes to the last step reached or, if none is reached, to the
        // first.
        var waiting = ladder.Claimable().FirstOrDefault().Step
            ?? (hasAni ? null : ladder.Steps.LastOrDefault(ladder.IsReached) ?? ladder.Steps[0]);
        if (waiting != null)
        {
            Parts.Scroll.GotoItem(RowOf(waiting), hasAni);
        }
    }
}
