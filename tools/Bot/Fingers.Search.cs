namespace Bot;

// Finding a widget by name, through whatever lies over it.
public sealed partial class Fingers
{
    private const double FilmSeconds = 90;
    private const double PauseSeconds = 4;
    private const double TurnSeconds = 25;

    private static readonly string[] Sides = ["LeftSide/Fold", "RightSide/Fold"];

    private static readonly HashSet<string> Celebrations =
    [
        nameof(UIInfoRewardView), nameof(UIInfoDropRewardView), nameof(UIShowcaseView), nameof(UISummonResultView), nameof(UIIntensifyView),
        nameof(UIPropMergeView), nameof(UIRoleUpgradeView), nameof(UIRolePromotionView),
    ];

    private static bool SeesFilm => UIManager.GetInstance().PanelIsOpen<UIToyTheatreView>();

    private static bool SeesCelebration => UIManager.GetInstance().ActiveViews.Any(view => Celebrations.Contains(view.UIName));

    public bool IsHome => Find("MenuButton") is { } menu && ButtonOf(menu) != null;

    /// <summary>The widget of that path, once nothing plays or celebrates that the player cannot help but watch.</summary>
    public Widget? Find(string path)
    {
        ClearTheWay();
        return host.FindWidget(path);
    }

    /// <summary>Of several widgets of that path the first that takes a tap.</summary>
    public Widget? FindReady(string path)
    {
        ClearTheWay();
        return FindAll(CanvasRoot.Main, path.Split('/')).FirstOrDefault(widget => ButtonOf(widget) != null);
    }

    /// <summary>Brings out a way in that one side of the street has folded away.</summary>
    public void Unfold(string entry)
    {
        foreach (var side in Sides)
        {
            if (entry.EndsWith("View", StringComparison.Ordinal) && Find(entry) == null && Find(side) is { } fold)
            {
                Press(fold, HandSeconds);
            }
        }
    }

    /// <summary>A widget that takes turns with others, once it can be tapped.</summary>
    public Widget? Await(string path)
    {
        for (var end = Time.RealTime + TurnSeconds; Time.RealTime < end; Wait())
        {
            if (Find(path) is { } widget && ButtonOf(widget) != null)
            {
                return widget;
            }
        }

        return null;
    }

    /// <summary>What a hand on the screen points at, once it has had time to appear.</summary>
    public GuideHand? FindHand()
    {
        host.Advance(HandSeconds);
        return CanvasRoot.Main.GetAllBelow<GuideHand>().Find(hand => hand is { ActiveInTree: true, Alpha: > 0, Swipe: 0 });
    }

    private static IEnumerable<Widget> FindAll(Widget root, ReadOnlyMemory<string> names) => root.GetAllBelow<Widget>()
        .Where(widget => widget != root && widget.Name == names.Span[0])
        .SelectMany(widget => names.Length == 1 ? [widget] : FindAll(widget, names[1..]));

    private void ClearTheWay()
    {
        if (SeesFilm)
        {
            for (var end = Time.RealTime + FilmSeconds; SeesFilm && Time.RealTime < end;)
            {
                Wait();
            }

            // The next one is not ready at once.
            host.Advance(PauseSeconds);
        }

        for (var tries = 0; tries < MostTaps && SeesCelebration; tries++)
        {
            host.Press(Key.Escape);
            Wait();
        }
    }
}
