/*
 * Checks what the server is told about a player: the gear shown to others and the attribute record
 * made at a login. The first test equips one thing of each kind, saves, and reads the profile back
 * through the same request that PlayerBelongings displays. The second compares the record with the
 * hero's live attributes.
 */
namespace Game.Tests;

public sealed class GearProfileTests : GrowthTest
{
    [Fact]
    public void OtherPlayersSeeTheGearOfTheLastSave()
    {
        var systems = SystemsManager.GetInstance();
        systems.ringSystem.EquipRing(RingProxy.GetInstance().AddRing(7, 12, []));
        systems.PropGrowthSystem.AddProp(6012, 1);
        systems.socketGemSystem.QuickWear();
        WingProxy.GetInstance().UnlockAvatar(3);
        systems.wingSystem.SwitchAvatar(3);
        // The ten items pay for unlocking skin 2, which must be unlocked before it can be worn.
        BackpackProxy.GetInstance().AddCommonItem(17000002, 10);
        systems.godWeaponSystem.avatarSystem.UnlockGodWeaponAvatar(2);
        systems.godWeaponSystem.avatarSystem.EquipGodWeapon(2);
        Give(GameConstants.CURRENTY_TYPE_GOD_WEAPON_1, 2);
        GodWeaponProxy.GetInstance().UpLevel(1);
        Game.Play(1);
        RTSManager.GetInstance().SaveToServer();
        PlayerInfoProxy.GetInstance().NickName = "Mayor";
        Game.Play(5);

        PvpPlayerInfoModel? shown = null;
        NetWorkHelper.Request<PvpPlayerInfoModel>("showplayer", reply => shown = reply, null, ("playerId", User.UserID));
        // The reply arrives by callback, so the game has to run until it is there.
        Game.Until(() => shown != null);

        Assert.Equal(
            ["icon-eq-ring-7", "wing-bat", "godweapon-frost"],
            PlayerBelongings.Gear(shown!).Select(gear => gear?.Look.Icon).OfType<string>());
        Assert.Equal(
            ["icon-gem-star-2", "icon-cur-seal-1", "godweapon-frost"],
            PlayerBelongings.Lists(shown!).TakeLast(3).Select(list => list.Things[0].Look.Icon));
    }

    [Fact]
    public void TheRecordMadeAtALoginCountsTheHerosAuras()
    {
        const int Dodge = 109;
        Game.OwnEverything();
        Game.Restart();
        Game.Until(() => Battlefield.Role != null, "the hero");
        Game.Play(3);
        var dodge = Player.GetInstance().MainRoleProperty![Dodge];
        // Without this, two zeros would pass the comparison below.
        Assert.True(dodge.GreaterThanZero);
        Assert.Equal(dodge, (OperationData)Player.GetInstance().GetPropertyData()[$"{Dodge}"]);
    }
}
