using System.IO.Compression;
using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>
/// A player who has passed level 150 in two weeks of play comes back with a data folder that an earlier build has left. Whatever has been
/// renamed since then may start afresh, but nothing that the player would miss.
/// </summary>
public sealed class EarlierSaveTests
{
    private static readonly DateTimeOffset MinutesLater = new(2026, 3, 20, 10, 30, 0, TimeSpan.Zero);

    private static SystemsManager Systems => SystemsManager.GetInstance();

    [Theory]
    [InlineData("nothing")]
    [InlineData("QV_SAVES-*")]
    [InlineData("server.db")]
    public void AnEarlierBuildsSaveGoesOnLoading(string lost)
    {
        using var game = TestGame.Boot(MinutesLater, folder =>
        {
            using var data = typeof(EarlierSaveTests).Assembly.GetManifestResourceStream("played-game.zip")!;
            ZipFile.ExtractToDirectory(data, folder);
            Array.ForEach(Directory.GetFiles(folder, lost, SearchOption.AllDirectories), File.Delete);
        });

        Assert.Equal("Biscuit", PlayerInfoProxy.GetInstance().NickName);
        Assert.Equal(10251, LevelHelper.GetInstance().CurrentEpisodeIDOfMainType);
        AssertHolds((CURRENCY_TYPE_GOLD, 3_035_106_000_000), (CURRENCY_TYPE_DIAMOND, 898), (CURRENCY_TYPE_ORE, 52_954));
        AssertHolds((CURRENCY_TYPE_EXP_CRYSTAL, 3451), (CURRENCY_TYPE_BLUE_DIAMOND, 2759));

        var heroes = RoleProxy.GetInstance();
        Assert.Equal([100, 104, 107, 101], ChooseRoleProxy.GetInstance().GetRoleIds());
        Assert.Equal((13, 72_500, 5), (heroes.GetAllOwnedRoleCount(), heroes.GetTotleExp(100), heroes.GetRolePormotionLevel(100)));
        Assert.Equal([3014, 3015, 3012, 3016, 3011], Systems.Partner.presences.Select(partner => partner.id));

        var gear = Systems.EquipmentSystem;
        int[] worn = [gear.GetWearingEquipmentID(EQUIPMENT_TYPE_WEAPON), gear.GetWearingEquipmentID(EQUIPMENT_TYPE_SHIELD)];
        Assert.Equal([(4008, 8), (5008, 7)], worn.Select(id => (id, PropProxy.GetInstance().GetPropLevel(id))));
        Assert.Equal([2018, 2015, 2014, 2017, 2013, 2016], Systems.skillmentSystem.ProxyLogic.Slots.Select(slot => slot.skillId));
        Assert.Equal((7, 3), (WingProxy.GetInstance().Stage, WingProxy.GetInstance().Level));

        Assert.Equal(590, Systems.AttributeGrowthSystem.GetCurrentLv(COMBAT_ATTRIBUTE_ATTACK_POWER));
        Assert.Equal(5, ResearchProxy.GetInstance().GetLevel(301));
    }

    // A feature that has come since may have welcomed the player with a gift.
    private static void AssertHolds(params (int Currency, long Amount)[] amounts) =>
        Assert.All(amounts, held => Assert.InRange(Balance(held.Currency), held.Amount, long.MaxValue));
}
