namespace Game.Players;

// What others see the player wear.
public sealed partial class Player
{
    public int CurrentWingID => WingProxy.GetInstance().AvatarID;

    public int CurrentGodWeaponSkinID => GodWeaponProxy.GetInstance().SkinID;
}
