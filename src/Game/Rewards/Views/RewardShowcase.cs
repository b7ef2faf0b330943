namespace Game.Rewards;

/// <summary>The celebration around rewards: rays, the cheering hero, a ribbon, and the cards popping up one by one.</summary>
public sealed class RewardShowcase : Widget
{
    private const int CardsPerRow = 4;
    private const int SoundedCards = 12;
    private const float RowHeight = 232;
    private const int MostWholeRows = 3;
    private const float ScrollingRows = 2.6f;
    private const float RibbonDrop = 80;
    private const float HeroRise = 260;

    private readonly Scope _motions = new();

    public Label Title => Parts.Title;

    /// <summary>The line under the cards.</summary>
    public Label Note => Parts.Note;

    /// <summary>Tells how to go on.</summary>
    public Label HintText => Parts.HintText;

    public IReadOnlyList<ItemCardComponents> Cards => Parts.Rewards.Cards;

    private RewardShowcaseComponents Parts => field ??= RewardShowcaseComponents.Bind(this);

    /// <summary>Starts the show; a card without a look is left out but keeps its turn.</summary>
    /// <param name="onTap">Hears the index and the place of a tapped card; without it a tap goes through the cards.</param>
    public void Play(IReadOnlyList<RewardLook> looks, float secondsApart, Action<int, Vector2>? onTap = null)
    {
        Finish();
        var shown = looks.Index().Where(entry => !entry.Item.IsBlank).ToList();
        Parts.Rewards.Cards.Show(shown, (card, entry) =>
        {
            card.Root.Show(entry.Item);
            card.Root.IsNew = entry.Item.IsNew;
            card.Root.PassThrough = onTap == null;
            card.Root.Clicked.Set(() => onTap?.Invoke(entry.Index, card.Root.Position));
            card.Root.Reveal(entry.Index * secondsApart, withSound: entry.Index < SoundedCards && (secondsApart > 0 || entry.Index == 0));
        });

        var rows = Math.Max(1, MathF.Ceiling(shown.Count / (float)CardsPerRow));
        Parts.Scroller.Height = (rows > MostWholeRows ? ScrollingRows : rows) * RowHeight + 20;
        Parts.Scroller.Clip = Parts.Scroller.Interactable = rows > MostWholeRows;
        Parts.Scroller.Offset = Vector2.Zero;
        PlayEntrance(looks.Count * secondsApart);
    }

    /// <summary>Shows everything at once.</summary>
    public void Finish()
    {
        _motions.Dispose();
        Parts.Hint.Alpha = 1;
        Parts.Ribbon.LocalPosition = Parts.Hero.LocalPosition = Vector2.Zero;
        foreach (var card in Cards)
        {
            card.Root.KillTweens();
            card.Root.SetScale(1);
        }
    }

    protected override void OnBuilt()
    {
        Scope.Add(_motions);
        Parts.Scroller.Clicked.Add(Clicked.Raise);
    }

    private void PlayEntrance(float revealSeconds)
    {
        Parts.Hero.ShowRole(RoleProxy.GetInstance().CurrentRoleID);
        Parts.Confetti.Play();
        Parts.Ribbon.LocalPosition = new Vector2(0, -RibbonDrop);
        Parts.Hero.LocalPosition = new Vector2(0, HeroRise);
        Parts.Hint.Alpha = 0;
        new Sequence()
            .With(Parts.Ribbon.TweenLocalY(0, 0.45f).WithEase(Ease.OutBounce))
            .Insert(0.08f, Parts.Hero.TweenLocalY(0, 0.35f).WithEase(Ease.OutBack))
            .Insert(revealSeconds + 0.2f, Parts.Hint.TweenAlpha(1, 0.2f))
            .Unscaled().OwnedBy(_motions);
    }
}
