namespace Bot;

/// <summary>
/// What a sensible player sees to before all else, in this order. Each chore starts on the street and names the widgets to tap; a marker
/// stands for whatever it marks, and a list of cards for the best of them. What is absent or cannot be tapped is passed over.
/// </summary>
public static class Chores
{
    private const string Watch = "UIVideoPopupView/Video";
    private const string Blessing = "UIBlessingBuffView/";
    private const string Marked = "Dot/Dot";

    public static readonly string[][] All =
    [
        ["UIOnHookEntryView", "UIOnHookAwardView/Collect", "UIOnHookAwardView/Video", Watch, "UIOnHookAwardView/Take"],
        ["MenuButton", "UISettingEntryView", "UISettingView/MailTab", "UISettingView/ReceiveAll"],
        ["TabRole", $"Gear{SystemIds.Weapon}", "UIEquipmentView/IntensifyAll"],
        ["TabRole", $"Gear{SystemIds.Weapon}", $"UIEquipmentView/{Marked}", "UIEquipmentView/Equip"],
        ["TabRole", $"Gear{SystemIds.Shield}", "UIEquipmentView/IntensifyAll"],
        ["TabRole", $"Gear{SystemIds.Shield}", $"UIEquipmentView/{Marked}", "UIEquipmentView/Equip"],
        ["TabPartner", "UIPartnerView/Intensify"],
        ["TabPartner", "UIPartnerView/List"],
        ["TabRole", "Page1", "UISkillmentView/BatchIntensify"],
        ["TabRole", "Page1", "UISkillmentView/List"],
        ["TabRole", "SwitchRole", "UIRoleView/Promote", "UIRolePromoteView/Promote", "UIRolePromotionView/Close"],
        ["TabRole", "SwitchRole", "UIRoleView/Intensify"],
        ["TabRole", "SwitchRole", "UIRoleView/Lineup", "UIChooseRoleView/Cards", "UIChooseRoleView/Save"],
        ["UIMainView/Growth"],
        ["UITaskView/Bar", "UIShopView/Hand"],
        ["TabShop", "summonTab", "Summon1/Large"],
        ["TabShop", "summonTab", "Summon2/Large"],
        ["TabShop", "summonTab", "Summon3/Large"],
        ["UIBlessingBuffEntryView", Blessing + "Free", Blessing + "Free", Blessing + "Free"],
        ["UIBlessingBuffEntryView", Blessing + "Watch", Watch, Blessing + "Watch", Watch, Blessing + "Watch", Watch],
        ["TabCastle", "FloorResearch/Enter", "UIResearchingDoneView/Confirm", $"UIResearchView/{Marked}", "UIResearchView/Start"],
        ["TabCastle", "FloorStronghold/Enter", "UIStrongholdMainView/Collect"],
        ["TabCastle", "FloorStronghold/Enter", "UIStrongholdMainView/sacrifice", "UISacrificeView/Search", "UISacrificeView/Get"],
        ["TabCastle", "FloorSocketGem/Enter", "UISocketGemView/QuickWear", "UISocketGemView/BatchIntensify"],
        ["TabRole", "Page2", "UIRemainView/Draw"],
        ["TabRole", "Page3", $"UIProficiencyView/{Marked}", "UIProficiencyView/LvUp"],
    ];
}
