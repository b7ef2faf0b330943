/*
 * Supplies the skins page with a GearSkin for each skin that has stars, and carries out its
 * actions through WingSystem and WingProxy. List remembers its last order in _order and sorts from
 * there. Describe keeps no state and also serves the other wing views, which may pass a free skin.
 */
namespace Game.Growth;

/// <summary>The wing skins that can be starred, the owned ones first.</summary>
public sealed class WingSkins : IGearSkins
{
    /// <summary>
    /// Empty until List first runs; then the last order, from which the next sort starts.
    /// </summary>
    private WingAvatarTableData[] _order = [];

    private static WingSystem Wings => SystemsManager.GetInstance().wingSystem;

    private static WingProxy Store => WingProxy.GetInstance();

    public GearSkinTexts Texts { get; } = new("装备界面文字key03", "角色系统被动技能栏名称", Unlock: "按钮解锁", Raise: "秘灵系统文字key02", Format: "N1");

    public static GearSkin Describe(WingAvatarTableData skin)
    {
        var star = Store.GetStar(skin.id);
        // A skin that is not owned has star -1, so its next row is that of star 0, whose price
        // unlocks it.
        var (now, next) = (Wings.tableDatas.GetWingStarTableData(skin.id, star), Store.GetNextStar(skin.id));
        // At the top there is no next row, and the current one supplies the attribute and the
        // price instead.
        var shown = next ?? now;
        var (stage, level) = skin.conditionOfUnlockPassiveSkill;
        var condition = Localization.Format("wing_skill_locked", Localization.Format("WingLv", stage, level));
        return new GearSkin(
            skin.id,
            new RewardLook(Localization.Format(skin.nameKey), skin.avatarName, skin.quality),
            star,
            IsWorn: skin.id == Store.AvatarID,
            (shown?.Mark.affectedAttributeID ?? 0, now?.LvAttributeInit ?? 0),
            next?.LvAttributeInit,
            shown?.upStarCost ?? default,
            (skin.passiveSkillID, skin.passiveSkillIcon, Wings.GetStar(skin.passiveSkillID),
                Wings.IsUnlockedPassiveSkill(skin.id) ? "" : condition))
        {
            Product = skin.paymentID,
        };
    }

    /// <summary>A skin that was just unlocked takes its place behind those owned before.</summary>
    public List<GearSkin> List()
    {
        var skins = _order.Length > 0 ? _order : Wings.tableDatas.StarredSkins;
        // The sort is stable: from A, B, C with C owned it makes C, A, B, and unlocking B then
        // gives C, B, A.
        _order = [.. skins.OrderByDescending(skin => Store.IsOwnedOneAvatar(skin.id))];
        return [.. _order.Select(Describe)];
    }

    public bool Raise(GearSkin skin) => skin.IsOwned ? Wings.UpStar(skin.ID) : Wings.UnlockAvatar(skin.ID);

    public void Buy(GearSkin skin) => Wings.BuyAvatar(skin.ID);

    public void Explain(GearSkin skin, Vector2 point) =>
        UIManager.GetInstance().Open<UIWingCostPropTipsPanel>(new UIWingCostPropTipsModel(skin.ID, skin.Price.ItemID, point));

    // New wings are shown off in the street at once.
    public void Switch(GearSkin skin)
    {
        // Switching the skin already worn takes it off, by putting on the first free one.
        if (skin.IsWorn)
        {
            Wings.SwitchAvatar(Wings.tableDatas.freeAvatarIDList[0]);
            return;
        }

        Store.DisplayWing = true;
        Wings.SwitchAvatar(skin.ID);
        UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
    }
}
