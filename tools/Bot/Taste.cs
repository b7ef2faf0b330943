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

    public double AppealOf(Widget widget, UIBaseView view, Place? place)
    {
        if (view is UITutorialView or UIWorldPlotView)
        {
            return Led;
        }

        if (place != null && atlas.IsAsked(place))
        {
            return Wanted;
        }

        if (atlas.IsHomesick && WaysHome.IndexOf(widget.Name) is >= 0 and var rank && !(widget.Name == GivingUp && Eyes.SeeFight()))
        {
            return Wanted - rank;
        }

        if (IsWasteful(widget, view))
        {
            return Wasteful;
        }

        if (WaysBack.Contains(widget.Name))
        {
            return Way;
        }

        if (view is UISkillView && widget.Name == AutoButton)
        {
            return Bargain;
        }

        if (WaysOn.Contains(widget.Name))
        {
            return Finished;
        }

        if (view is UITaskView)
        {
            return Marked;
        }

        var isBright = widget is Button { Sprite.Name: { } face } && BrightFaces.Contains(face);
        if (isBright && Hands.IsHeld(widget))
        {
            return Spree;
        }

        if (widget is CostButton { Currency: > 0 } purchase)
        {
            return purchase.IsAffordable ? Bargain : Plain;
        }

        return isBright || Eyes.IsMap(widget) ? Bright : Plain;
    }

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
