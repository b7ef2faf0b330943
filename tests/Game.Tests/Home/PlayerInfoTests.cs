/*
 * Opens another player's record and checks what is shown, compared and reported. One test requests
 * a robot from the backend, another feeds in JSON full of nulls and impossible values, and the
 * rest call the attribute comparison without any view.
 */
using Server.Robots;

namespace Game.Tests;

public sealed class PlayerInfoTests : HomeTest
{
    [Fact]
    public void ARobotIsShownComparedAndReportedOnce()
    {
        var robot = Game.Network.Backend.Get<RobotRoster>().All[0];
        PvpPlayerInfo.Request($"{robot.UserId}", RankType.STAGE);
        Game.Play(1);
        Assert.Equal(robot.NickName, Game.TextOf("UIPlayerInfoView/PlayerName"));
        Assert.True(Game.IsShown("UIPlayerInfoView/HeroPlate"));
        // Cards without a figure are passed over, since the tap is meant to lead to the role tips.
        Game.Host.Tap(Views.GetPanelView<UIPlayerInfoView>().Root!.GetAllBelow<ItemCard>().First(card => card.Look.Figure.Length > 0));
        Game.Play(0.6);
        Assert.True(Views.PanelIsOpen<UIRoleTipsView>());
        PressEscape();

        Tap("Report");
        Tap("Compare");
        Assert.Equal((false, true), (Views.PanelIsOpen<UIPlayerInfoView>(), Views.PanelIsOpen<UIPlayerInfoComparisonView>()));
        PressEscape();
        Assert.Equal(robot.NickName, Game.TextOf("UIPlayerInfoView/PlayerName"));
        // This second report follows a trip to the comparison and back, so the view must remember
        // the first one; a single event may be sent.
        Tap("Report");
        Assert.Single(Game.Events, sent => sent.Name == "QVReport");
    }

    [Fact]
    public void ARecordFullOfHolesAndNonsenseIsShownWithoutAFault()
    {
        const string json = """
            {"Uid":"5","NickName":null,"FightPower":null,"Roles":null,"Skills":[null,{"PropId":99999999999}],"Partners":null,"Remains":[{}],
             "Gems":null,"Property":null,"Constellation":null,"CurrentRole":{"ItemId":-4,"StarLevel":99999},"AvatarID":12,"GodWeaponId":3,
             "GodWeaponStones":[{"PropId":2,"PropLevel":1},null,{"PropId":1,"PropLevel":9}],"GodWeaponAvatars":null,"TitleFrameId":"x"}
            """;
        var record = Newtonsoft.Json.JsonConvert.DeserializeObject<PvpPlayerInfoModel>(json)!;
        record.GodWeaponStoneStage = 2;
        // The null between the stones takes no place. PropId 1 at level 9 comes first as 90%, and
        // PropId 2 at level 1 follows as 10%.
        Assert.Equal(["90%", "10%"], StoneLevels(record));
        Assert.DoesNotContain(PlayerBelongings.Lists(record).SelectMany(list => list.Things), thing => thing.Look.Name == "");

        PvpPlayerInfo.OpenView(record, RankType.STARRYBASE);
        Game.Play(0.5);
        Assert.Equal((false, false), (Game.IsShown("RoleInfo"), Game.IsShown("UIPlayerInfoView/Plate")));
        Tap("Compare");
        Assert.True(Views.PanelIsOpen<UIPlayerInfoComparisonView>());
    }

    /// <summary>
    /// Lead is 1 when the own value is better, 0 when equal and -1 when worse. For attribute 118
    /// the smaller value wins, so 2 against 3 gives 1.
    /// </summary>
    [Theory]
    [InlineData(101, 3, 2, 1)]
    [InlineData(101, 2, 2, 0)]
    [InlineData(118, 2, 3, 1)]
    [InlineData(118, 3, 2, -1)]
    public void MoreIsBetterExceptForTheCooldown(int attribute, float own, float other, int lead) =>
        Assert.Equal(lead, new AttributeComparison(attribute, own, other).Lead);

    /// <summary>
    /// An empty record has neither attribute: 201 falls back to one, which leaves a product
    /// unchanged, and 101 to zero.
    /// </summary>
    [Fact]
    public void AMissingFactorCountsAsOneAndAnyOtherValueAsZero() => Assert.Equal(
        [OperationData.One, OperationData.Zero],
        new[] { 201, 101 }.Select(id => AttributeComparison.Of(id, new PvpPlayerInfoModel()).Other));

    /// <summary>
    /// Single also demands that no other list of the record holds anything, so nonsense that
    /// slipped into roles or skills would fail here.
    /// </summary>
    private static IEnumerable<string> StoneLevels(PvpPlayerInfoModel record) =>
        PlayerBelongings.Lists(record).Single(list => list.Things.Count > 0).Things.Select(stone => stone.Look.Count);
}
