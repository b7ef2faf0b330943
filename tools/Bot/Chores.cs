/*
 * Holds two tables of routes as plain data; nothing here taps or checks anything. Each row is one
 * route, read left to right, whose later steps count on the windows that earlier steps open. A
 * slash parts the names within a step, and Fingers.FindReady looks for each name at any depth
 * below the one before, so a path needs only the names that tell a widget apart. Tab, Floor, Gate
 * and Activity names are the ones that Atlas gives its places, so a renamed widget must be
 * followed in both classes.
 */
namespace Bot;

/// <summary>
/// What a sensible player sees to before all else, in this order. Each chore starts on the street and names the widgets to tap; a marker
/// stands for whatever it marks, a list of cards for the best of them, and a star for tapping as long as there is one of that name. What is
/// absent or cannot be tapped is passed over.
/// </summary>
public static class Chores
{
    /// <summary>
    /// The rows spell the star out as text instead of using this constant, so a change here has to
    /// be made in them too. It must come off before a path goes to Fingers.FindReady, which
    /// compares names letter by letter.
    /// </summary>
    public const char Each = '*';
    public const string Feed = "UIRoleView/Intensify";
    /// <summary>
    /// Another window than the UIVideoSummonPopupView that the summon rows go through.
    /// </summary>
    public const string Watch = "UIVideoPopupView/Video";
    /// <summary>
    /// The beginning of two window names, hence no slash at its end: the Gate7 row adds
    /// "InitView/Confirm" and then "View/Steps", which gives
    /// UIAssaultDungeonChooseTagInitView/Confirm and UIAssaultDungeonChooseTagView/Steps.
    /// </summary>
    public const string Raid = "UIAssaultDungeonChooseTag";

    /// <summary>
    /// This and the next three end in a slash, so a widget name follows directly: with a star
    /// before and "Free" after, it reads *UIBlessingBuffView/Free.
    /// </summary>
    private const string Blessing = "UIBlessingBuffView/";
    private const string Melting = "UIRingBatchDecomposeView/";
    private const string Mastery = "UIProficiencyView/";
    private const string Book = "UIIllustrationView/";
    /// <summary>
    /// Goes behind a window name, as in UIEquipmentView/Dot/Dot, and picks a Dot that lies below
    /// another Dot.
    /// </summary>
    private const string Marked = "Dot/Dot";

    // The rows of lists and passes that can be collected, whatever they are called.
    private static readonly string[] Prizes = ["*Collect", "*Flag", "*CollectAll", "*Redpoint/Dot"];

    /// <summary>
    /// Must stay below Prizes: static fields are filled in the order they are written, and
    /// spreading a Prizes that is still null would throw while the class loads. Each spread adds
    /// its four paths, so the UIDailyTaskViewTab row has six steps. Rows that repeat a step do so
    /// on purpose of a second round, as with Mastery, where marker and LvUp come twice. Rings are
    /// equipped one row before the rest are melted, and SelectAll has to precede Confirm.
    /// </summary>
    public static readonly string[][] All =
    [
        ["UIOnHookEntryView", "UIOnHookAwardView/Collect", "UIOnHookAwardView/Video", "UIOnHookAwardView/Take"],
        ["UIBlessingBuffEntryView", "*" + Blessing + "Free", "*" + Blessing + "Watch"],
        ["MenuButton", "UISettingEntryView", "UISettingView/MailTab", "UISettingView/ReceiveAll"],
        ["TabRole", $"Gear{SystemIds.Weapon}", "UIEquipmentView/IntensifyAll"],
        ["TabRole", $"Gear{SystemIds.Weapon}", $"UIEquipmentView/{Marked}", "UIEquipmentView/Equip"],
        ["TabRole", $"Gear{SystemIds.Shield}", "UIEquipmentView/IntensifyAll"],
        ["TabRole", $"Gear{SystemIds.Shield}", $"UIEquipmentView/{Marked}", "UIEquipmentView/Equip"],
        ["TabPartner", "UIPartnerView/Intensify"],
        ["TabPartner", "UIPartnerView/List"],
        ["TabRole", "Page1", "UISkillmentView/BatchIntensify"],
        ["TabRole", "Page1", "UISkillmentView/List"],
        ["TabRole", "SwitchRole", "UIRoleView/Promote", "UIRolePromoteView/Promote"],
        ["TabRole", "SwitchRole", Feed],
        ["TabRole", "SwitchRole", "UIRoleView/Roster"],
        ["TabRole", "SwitchRole", $"UIRoleView/{Marked}", "UIRoleView/Merge", "UIRoleView/Promote", "UIRolePromoteView/Promote"],
        ["TabRole", "SwitchRole", "UIRoleView/Lineup", "UIChooseRoleView/Cards", "UIChooseRoleView/Save"],
        ["TabRole", $"Gear{SystemIds.Wings}", "*UIWingView/Upgrade", "UIWingView/Upstage"],
        ["TabRole", $"Gear{SystemIds.GodWeapons}", "UIGodWeaponView/UpLevel", "UIGodWeaponView/UpStage"],
        ["TabRole", "SwitchRole", $"UIRoleView/{ToyBox.Slot}"],
        ["TabRole", $"Gear{SystemIds.Toys}", "UIToyView/Merge", $"UIToyMergeView/{ToyBox.Bench}"],
        ["TabRole", "Collection", $"UICollectionView/{Marked}", $"UICollectionInfoView/{Marked}", "UICollectionInfoView/Light"],
        ["TabRole", "Page4", "UITraitView/Roll"],
        ["UIIllustrationEntranceView", "UIDailyTaskViewTab", .. Prizes],
        ["UIIllustrationEntranceView", "UIIllustrationViewTab", "*" + Book + "Ready/Dot", Book + Marked, "*" + Book + "Ready/Dot"],
        ["UIActivityEntryView", $"UIActivityGateView/{Marked}", .. Prizes],
        ["UIActivityEntryView", "Activity10601/Enter", .. Prizes],
        ["UIActivityEntryView", "Activity10602/Enter", .. Prizes],
        ["UIActivityEntryView", "Activity10603/Enter", .. Prizes],
        ["TabShop", "dealsTab", $"{ShopSystem.DailyShelfID}"],
        ["TabShop", "packagesTab", $"{ShopSystem.PackageShelfID}"],
        ["TabShop", "dealsTab", $"{ShopSystem.WeeklyShelfID}"],
        ["UIMainView/Growth"],
        ["UILevelMsgView/NextLand", "UILevelMsgView/Boss"],
        ["TabShop", "summonTab", "Summon1/Video", "UIVideoSummonPopupView/Video"],
        ["TabShop", "summonTab", "Summon2/Video", "UIVideoSummonPopupView/Video"],
        ["TabShop", "summonTab", "Summon3/Video", "UIVideoSummonPopupView/Video"],
        ["TabShop", "summonTab", "Summon4/Large"],
        ["TabCastle", "FloorResearch/Enter", "UIResearchingDoneView/Confirm", $"UIResearchView/{Marked}", "UIResearchView/Start"],
        ["TabCastle", "FloorMining/Enter", "UIMiningView/TaskPrize", "UIMiningView/DepthPrize", "UIMiningView/Board"],
        ["TabBigMap", "UIRolePieceLotteryEntryView/Picture", "UIRolePieceLotteryView/Once"],
        ["TabBigMap", "UITowerEntryView/Picture", "UITowerMainView/Enter", "UITowerEnterView/Fight"],
        ["TabCastle", "FloorStronghold/Enter", "UIStrongholdMainView/Collect"],
        ["TabCastle", "FloorStronghold/Enter", "UIStrongholdMainView/sacrifice", "UISacrificeView/Get", "UISacrificeView/Search"],
        ["TabCastle", "FloorSocketGem/Enter", "UISocketGemView/QuickWear", "UISocketGemView/BatchIntensify"],
        ["TabRole", "Page2", "UIRemainView/Draw"],
        ["TabRole", "Page3", Mastery + Marked, Mastery + "LvUp", Mastery + Marked, Mastery + "LvUp"],
        ["TabDungeon", "Gate7/Enter", "UIDungeonChooseView/Enter", "UIDungeonChooseView/Enter",
            "UIAssaultDungeonChooseRoleView/Cards", "UIAssaultDungeonChooseRoleView/Enter", Raid + "InitView/Confirm", Raid + "View/Steps"],
        ["TabRole", $"Gear{SystemIds.Rings}", "UIRingView/Rings", "UIRingView/Equip"],
        ["TabRole", $"Gear{SystemIds.Rings}", "BatchDecompose", Melting + "SelectAll", Melting + "Confirm", "UIRingView/Intensify"],
    ];

    /// <summary>Where diamonds go, unless the main task needs them.</summary>
    public static readonly string[][] Summons =
    [
        ["TabShop", "summonTab", "Summon1/Large"],
        ["TabShop", "summonTab", "Summon2/Large"],
        ["TabShop", "summonTab", "Summon3/Large"],
    ];
}
