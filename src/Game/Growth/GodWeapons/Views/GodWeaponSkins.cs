/*
 * Adapts the god weapon's skins to the shared skin page. List turns the table rows and the
 * player's stars into entries, while raising and switching are passed on to GodWeaponAvatarSystem.
 * An entry carries values read when List ran.
 */
namespace Game.Growth;

/// <summary>The skins of the god weapon, in the order of their ids.</summary>
public sealed class GodWeaponSkins : IGearSkins
{
    private static GodWeaponAvatarSystem Rules => SystemsManager.GetInstance().godWeaponSystem.avatarSystem;

    private static GodWeaponProxy Store => GodWeaponProxy.GetInstance();

    public GearSkinTexts Texts { get; } = new("神器UIkey1", "神器UIkey2", Unlock: "神器UIkey5", Raise: "神器UIkey4", Format: "N2");

    public List<GearSkin> List() =>
        [.. GodWeaponAvatarTableDatas.GetInstance().SkinIDs.Select(Store.GetSkin).OfType<GodWeaponAvatarTableData>().Select(Describe)];

    public bool Raise(GearSkin skin) => skin.IsOwned ? Rules.UpgradeGodWeapon(skin.ID) : Rules.UnlockGodWeaponAvatar(skin.ID);

    public void Switch(GearSkin skin)
    {
        if (skin.IsWorn)
        {
            Rules.UnequipGodWeapon();
        }
        else
        {
            Rules.EquipGodWeapon(skin.ID);
        }
    }

    private static GearSkin Describe(GodWeaponAvatarTableData row)
    {
        var isOwned = Store.IsOwnedSkin(row.godWeaponID, out var star);
        // Star 0 for a skin not owned, so the price is that of unlocking; null at the top, where
        // the current row's price fills in.
        var next = Store.GetNextStar(row.godWeaponID);
        // Minus 1 stars marks a skin not owned, as 0 is a valid star. Its present bonus counts as
        // 0, so a first row worth 0.05 reads as 0 now and 0.05 next.
        return new GearSkin(
            row.godWeaponID,
            GodWeaponAvatarTableDatas.LookOf(row.godWeaponID),
            isOwned ? star : -1,
            IsWorn: row.godWeaponID == Store.SkinID,
            (row.attributeParametersMark.affectedAttributeID, isOwned ? row.attributeValue : 0),
            next?.attributeValue,
            (next ?? row).Price,
            (row.skillID_extend, row.skillIcon_extend, star, ""));
    }
}
