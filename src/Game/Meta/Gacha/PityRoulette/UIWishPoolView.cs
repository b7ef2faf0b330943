namespace Game.Meta;

/// <summary>Lets the player choose what the jackpot of an event's roulette will be.</summary>
public sealed class UIWishPoolView : UIBaseView<UIWishPoolComponents, UIWishPoolModel>
{
    private const int WeaponIngots = 7;
    private const int WingPatterns = 20;

    private int _wing;
    private int _weapon;

    /// <summary>
    /// The events with a roulette that the player could have met so far, counted from the day on which a feature can unlock. Each brings
    /// one more thing to wish for.
    /// </summary>
    public static int EventCount(string systemID) => ActivityTimeProxy.GetInstance().CountRuns(
        TimeProxy.GetInstance().FirstPlayTimeStamp
            + (TableDatas.GetRow("system_open", systemID).Int("OpenPara0") * (long)TimeHelper.SecondsPerDay),
        ActivityTimeProxy.ActivityType.Purchase, ActivityTimeProxy.ActivityType.Sheep, ActivityTimeProxy.ActivityType.RiReGame);

    /// <summary>The patterns of the wings that can still rise, or all of them once none can.</summary>
    public static int[] WingChoices(string systemID) => Choices(WingPatterns, systemID,
        id => Rows<WingStarTableData>.All.Any(star => star.CostType == id && !WingProxy.GetInstance().IsMaxStar(star.wingId)));

    /// <summary>The ingots of the god weapons that can still rise, or all of them once none can.</summary>
    public static int[] WeaponChoices(string systemID) => Choices(WeaponIngots, systemID, id => Rows<GodWeaponAvatarTableData>.All.Any(
        star => star.materialID_starUp == id && GodWeaponProxy.GetInstance().GetNextStar(star.godWeaponID) != null));

    public override UIModel CreateSample() => new UIWishPoolModel((_, _) => { })
    {
        WingsID = WingChoices(SystemIds.RiRe),
        GodWeaponsID = WeaponChoices(SystemIds.PurchaseEvents),
    };

    /// <summary>Only the button ends the choice; without a wish, the opener asks again the next time.</summary>
    public override void Dismiss()
    {
    }

    protected override void OnLoadedFunction() => Ui.Confirm.Clicked.Add(() =>
    {
        Model.Callback(_wing, _weapon);
        CloseSelf();
    });

    protected override void OnOpenFunction() => Choose(0, 0);

    protected override void RefreshLocalizationFunction() => Ui.Intro.Text =
        Localization.Format(Model is { WingsID.Length: > 0, GodWeaponsID.Length: > 0 } ? "wish_intro_rows" : "wish_intro");

    private static int[] Choices(int itemType, string systemID, Predicate<int> isUseful)
    {
        var upTo = Math.Max(1, EventCount(systemID));
        var items = Rows<CommonItemData>.All.Where(item => item.Type == itemType && item.Order > 0 && item.Order <= upTo);
        int[] all = [.. items.Select(item => item.ID)];
        return Array.FindAll(all, isUseful) is [_, ..] useful ? useful : all;
    }

    private void Choose(int wing, int weapon)
    {
        (_wing, _weapon) = (wing, weapon);
        Ui.WingPanel.Active = Model.WingsID.Length > 0;
        Ui.Wings.Show(Model.WingsID, (item, id) => item.Root.Refresh(id, id == wing, () => Choose(id, _weapon)));
        Ui.GodWeaponPanel.Active = Model.GodWeaponsID.Length > 0;
        Ui.Weapons.Show(Model.GodWeaponsID, (item, id) => item.Root.Refresh(id, id == weapon, () => Choose(_wing, id)));
    }
}
