/*
 * Pays for skin stars and changes the worn skin, while GodWeaponProxy keeps the resulting state. A
 * purchase finds the next star's row, pays, records the star and then calls onBonusesChanged.
 */
namespace Game.Growth;

/// <summary>Unlocks, stars and wears the god weapon's skins. The worn one gives a skill and replaces the hero's normal attacks.</summary>
public sealed class GodWeaponAvatarSystem(Action onBonusesChanged)
{
    private static GodWeaponProxy Store => GodWeaponProxy.GetInstance();

    private static SkillmentSystem Skills => SystemsManager.GetInstance().skillmentSystem;

    public bool UnlockGodWeaponAvatar(int godWeaponID) =>
        !Store.IsOwnedSkin(godWeaponID, out _) && BuyNextStar(godWeaponID, () => Store.UnlockSKin(godWeaponID));

    public bool UpgradeGodWeapon(int godWeaponID) =>
        Store.IsOwnedSkin(godWeaponID, out _) && BuyNextStar(godWeaponID, () => Store.UpgradeSkin(godWeaponID));

    public void EquipGodWeapon(int godWeaponID)
    {
        if (godWeaponID != Store.SkinID && Store.IsOwnedSkin(godWeaponID, out _))
        {
            ChangeWorn(() => Store.SkinID = godWeaponID);
        }
    }

    public void UnequipGodWeapon()
    {
        if (Store.SkinID > 0)
        {
            ChangeWorn(() => Store.SkinID = 0);
        }
    }

    /// <summary>
    /// The old attacks and skill must be read before the change runs, because the proxy answers
    /// from the current worn ID and stars. The message carries the old attacks.
    /// </summary>
    private static void ChangeWorn(Action change)
    {
        var attacks = Store.GodWeaponNormalAttackSkillIDs(GodWeaponProxy.WornSkin);
        if (Store.GetSkin(Store.SkinID) is { skillID_extend: > 0 } old)
        {
            Skills.UnequipBySystem(old.skillID_extend);
        }

        change();
        if (Store.GetSkin(Store.SkinID) is { skillID_extend: > 0 } worn)
        {
            Skills.EquipBySystem(worn.skillID_extend);
        }

        MSG_GOD_WEAPON_AVATAR_SWITCH_NORMAL_ATTACK.Post(attacks);
    }

    private bool BuyNextStar(int godWeaponID, Action addStar)
    {
        // Payment is tried last, so a skin at its top star costs nothing.
        if (Store.GetNextStar(godWeaponID) is not { } next || !next.Price.TryPay())
        {
            return false;
        }

        // A star can change the worn skin's skill: going from star 1 to 2 removes the skill of row
        // 1 and equips that of row 2.
        if (godWeaponID == Store.SkinID)
        {
            ChangeWorn(addStar);
        }
        else
        {
            addStar();
        }

        onBonusesChanged();
        return true;
    }
}
