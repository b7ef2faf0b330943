namespace Bot;

/// <summary>How much a button draws the player's eye.</summary>
public sealed class Taste(Atlas atlas)
{
    public const double Wasteful = 0.04, Marked = 10, Shown = 50, Wanted = 60, Finished = 100, Led = 10_000;
    public const string GivingUp = "Exit";

    private const double Way = 0.05, Plain = 1, Bright = 3, Bargain = 12, Spree = 25;
    private const string AutoButton = "Auto", FeedButton = "Intensify", RedFace = "ui-btn-danger";

    /// <summary>What to tap to get back to the street, the best first.</summary>
    public static readonly List<string> WaysHome = ["Confirm", "Leave", "Exit", "Back", "Close"];

    private static readonly HashSet<string> WaysBack = ["Close", "Back", "Cancel", "Leave", "Exit", "Replay"];
    private static readonly HashSet<string> WaysOn = ["Boss", "NextLand"];
    private static readonly HashSet<string> BrightFaces = ["ui-btn-primary", "ui-btn-confirm"];

    private static int Leader => RoleProxy.GetInstance().CurrentRoleID;

    public double AppealOf(Widget widget, UIBaseView view, Place? place) => view switch
    {
        UITutorialView or UIWorldPlotView => Led,
        _ when place != null && atlas.IsAsked(place) => Wanted,
        _ when atlas.IsHomesick && WaysHome.IndexOf(widget.Name) is >= 0 and var rank && !GivesUpFight(widget) => Wanted - rank,
        _ when IsWasteful(widget, view) => Wasteful,
        _ when WaysBack.Contains(widget.Name) => Way,
        UISkillView when widget.Name == AutoButton => Bargain,
        _ when WaysOn.Contains(widget.Name) => Finished,
        UITaskView => Marked,
        _ => LookOf(widget),
    };

    private static double LookOf(Widget widget)
    {
        var isBright = widget is Button { Sprite.Name: { } face } && BrightFaces.Contains(face);
        return widget switch
        {
            _ when isBright && Hands.IsHeld(widget) => Spree,
            CostButton { Currency: > 0 } purchase => purchase.IsAffordable ? Bargain : Plain,
            _ => isBright || Eyes.IsMap(widget) ? Bright : Plain,
        };
    }

    private static bool GivesUpFight(Widget widget) => widget.Name == GivingUp && Eyes.SeeFight();

    // Diamonds are kept for the machines, and for the one with the hand if a task asks for it. The leader is fed before all others.
    private bool IsWasteful(Widget widget, UIBaseView view) =>
        ChangesTeam(widget, view)
        || (widget is CostButton { Currency: GameConstants.CURRENCY_TYPE_DIAMOND }
            && (view is not UIShopView || atlas.Errand == SystemIds.Summon))
        || (widget.Name == FeedButton && view is UIRoleView { CurrentSelectRoleID: var chosen } && chosen != Leader);

    // Who fights, and with what, is a matter of the chores. A red button takes something off, or apart.
    private static bool ChangesTeam(Widget widget, UIBaseView view) => widget is Button { Sprite.Name: RedFace } || view switch
    {
        UIChooseRoleView => true,
        UIPartnerView or UISkillmentView => widget.Name == "Toggle",
        UISkillView { IsAutoOn: true } => widget.Name == AutoButton,
        _ => widget.Name is "Equip" or "Present",
    };
}
