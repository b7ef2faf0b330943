/*
 * Checks the profiles that the server hands out: a real player's must match that player's own
 * game, and those of the robots must name things the tables hold. The first test changes the
 * player, saves, and asks the server for the same player. The second gathers the ids of the robots
 * and looks them up in the tables.
 */
using Server.Robots;

namespace Game.Tests;

public sealed class PublicProfileTests
{
    [Fact]
    public void ServerShowsAPlayerAsTheirOwnGameDoes()
    {
        using var game = TestGame.Boot();
        PlayerInfoProxy.GetInstance().NickName = "Mayor";
        var role = RoleProxy.GetInstance().Data.DataDic[100];
        role.RoleExp = 1234;
        var partners = new PartnerProxyLogic();
        partners.PassInStorageData(PartnerProxy.GetInstance().Data);
        partners[0] = 3001;
        game.Play(1);
        RTSManager.GetInstance().SaveToServer();
        // Set after the save, so the new Vip has to reach the server without another call to
        // SaveToServer.
        PlayerInfoProxy.GetInstance().Vip = 2;
        game.Play(2);

        PvpPlayerInfoModel? shown = null;
        NetWorkHelper.Request<PvpPlayerInfoModel>("showplayer", reply => shown = reply, null, ("playerId", User.UserID));
        game.Until(() => shown is not null);

        var level = SystemsManager.Current.roleSystem.GetRole_Level_Exp(100).Level;
        // Without this a server that left the level at 1 could pass.
        Assert.True(level > 1);
        Assert.Equal(("Mayor", 2, 100, level), (shown!.NickName, shown.VipLevel, shown.CurrentRole!.ItemId, shown.CurrentRole.PropLevel));
        Assert.Equal(3001, Assert.Single(shown.Partners).PropId);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(1000)]
    public void RobotsOwnOnlyWhatTheTablesHold(int days)
    {
        using var game = TestGame.Light();

        var owned = game.Network.Backend.Get<RobotRoster>().All.Select(robot => robot.Profile(days)).SelectMany(Possessions).Distinct();

        Assert.Empty(owned.Where(thing => !TableDatas.TryGetRow(thing.Table, (int)thing.Id, out _)).ToList());
    }

    /// <summary>
    /// Pairs the ids with the table each must be found in. A robot without a weapon or shield would
    /// throw here, as both are read unconditionally.
    /// </summary>
    private static IEnumerable<(string Table, long Id)> Possessions(PvpPlayerInfoModel robot) =>
    [
        .. new[] { robot.HeadIconId, robot.HeadFrameId, robot.TitleFrameId, robot.NickNameColorId }.Select(id =>
            ("avatar", long.Parse(id))),
        .. robot.Roles.Select(role => ("lead", role.ItemId)),
        .. robot.Skills.Select(skill => ("skill", skill.PropId)),
        .. robot.Partners.Append(robot.Weapon!).Append(robot.Shield!).Select(prop => ("item", prop.PropId)),
    ];
}
