using Game.Modes.BlocWar;
using static Game.Config.GameConstants;

namespace Game.Tests;

public sealed class BlocWarTests : ContestTest
{
    private const int Energy = CURRENCY_TYPE_BLOCWAR_EXP_COIN;

    private static BlocWarProxy War => BlocWarProxy.GetInstance();

    private static int Hero => RoleProxy.GetInstance().CurrentRoleID;

    public BlocWarTests()
    {
        // From a Saturday, the last day of a war, to the Tuesday of the next.
        Sleep(72);
        PlayAtLevel(145);
        EnterBanner(nameof(UIBlocWarEntryView), SystemIds.BlocWar);
        Game.Play(4);
        Tap("Confirm");
    }

    [Fact]
    public void AFightScoresForTheFactionPaysForTrainingAndEarnsPrizesOnceAtTheEnd()
    {
        Fight();
        Tap("Confirm");
        Game.Play(1);
        var score = War.Data.TotalScore;
        Assert.InRange(score, 10, 25);
        Assert.Equal((score, score, 0), (War.blocInfo!.Score, (int)Balance(Energy), BlocWarEntries.GetRoleHp(Hero)));
        Assert.True(Views.PanelIsOpen<UIBlocWarMainView>() && !Views.PanelIsOpen<UIBlocWarBattleView>());
        Views.Close<UIInfoDropRewardView>();
        Game.Play(1);

        var potions = Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN);
        Tap("EnterBtn");
        Views.GetPanelView<UIBlocWarChooseRoleView>().Ui.Board.Cards.CardTapped.Raise(RoleCardState.Of(Hero));
        Game.Play(1);
        Tap("Confirm");
        Assert.Equal((1, potions - 1), (BlocWarEntries.GetRoleHp(Hero), Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN)));
        Views.Close<UIBlocWarChooseRoleView>();
        Game.Play(1);

        Game.Network.Overrides["blocWarAddExp"] = TestNetwork.Reply("{}");
        Tap("Develop", "UpgradeBtn");
        Assert.Equal(score, Balance(Energy));
        Game.Network.Overrides.Clear();
        Tap("UpgradeBtn");
        Assert.Equal(score - 1, Balance(Energy));
        Give(Energy, 1000);
        BlocWarDevelopment.RequestAddExpData(score, FactionclashAttributeType.Damage, () => Assert.Fail("Unearned energy was taken."));
        Game.Play(1);

        var war = War.Data.Id;
        Restart(hoursAway: 7 * 24);
        Game.Until(() => War.Data.Rank >= 0, "the final ranks");
        var diamonds = Balance(CURRENCY_TYPE_DIAMOND);
        Assert.True(War.ShowRed() && War.Data.Id == war && War.Data.ResultGroupRank > 0);
        War.Data.Rank = -1;
        Game.Network.Overrides["blocWarSelfRank"] = TestNetwork.Reply("{}");
        BlocWarRewards.ReceiveReward();
        Game.Play(1);
        Assert.True(BlocWarRewards.CanReceiveReward());
        Game.Network.Overrides.Clear();
        BlocWarRewards.ReceiveReward();
        BlocWarRewards.ReceiveReward();
        Game.Play(1);
        Assert.InRange(Balance(CURRENCY_TYPE_DIAMOND) - diamonds, 100, 160);
        Assert.Equal((war + 1, 0, 0), (War.Data.Id, War.Data.TotalScore, (int)Balance(Energy)));
    }

    [Fact]
    public void AFightBegunInTheLastSecondsCountsOnBothSidesAndALaterReportOnNeither()
    {
        Game.Skip(TimeSpan.FromSeconds(War.Window!.GetLastTime() - 12));
        Fight();
        Game.Play(1);
        Assert.False(War.IsRunning);
        Assert.True(War.Data.TotalScore > 0);
        Assert.Equal(War.Data.TotalScore, War.blocInfo!.Score);

        Sleep(1);
        var counted = War.Data.TotalScore;
        War.Data.TotalScore += 50;
        Game.Until(() => War.Data.TotalScore == counted, "the refusal");
    }

    [Fact]
    public void WithoutAServerTheLevelStillEndsAndTheScoreIsReportedOnceAfterARestart()
    {
        Game.Network.Overrides["blocWarReport"] = Game.Network.Overrides["blocWarInfo"] = TestNetwork.Refusal;
        Fight();
        Tap("Confirm");
        Game.Until(() => Battlefield.Level?.LevelType == LEVEL_TYPE_MAIN);
        Assert.False(Views.PanelIsOpen<UIBlocWarBattleView>());
        Assert.Contains(Localization.Format("level_no_connection"), Views.GetPanelView<UITipsView>().Shown);

        Game.Network.Overrides.Clear();
        Restart(hoursAway: 0);
        Game.Until(() => War.Data.ReportedScore > 0);
        War.SendBattleResultToServer();
        Game.Play(1);
        Assert.Equal(War.Data.TotalScore, War.blocInfo!.Score);
    }

    [Fact]
    public void AReportWhoseAnswerIsLostCountsOnceAndGiftsAreHandedOutOnce()
    {
        LoseAnswersOf("blocWarReport");
        War.Data.TotalScore = 30;
        War.SendBattleResultToServer();
        Game.Play(1);
        Assert.Equal(0, War.Data.ReportedScore);

        Game.Network.Overrides.Clear();
        Game.Until(() => War.Data.ReportedScore == 30, "the server's sum");
        Game.Play(1);
        var potions = Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN);
        War.ReqBlocInfo(Assert.True);
        ServerRankData? members = null;
        BlocWarRankBoard.RequestRankData(War.Data.GroupID, data => members = data);
        Game.Play(1);
        Assert.Equal((30, potions), (War.blocInfo!.Score, Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN)));
        Assert.True(potions > 0 && members is { Self: not null, rankData.Count: > 10 });

        LoseAnswersOf("blocWarInfo");
        Sleep(24);
        War.ReqBlocInfo(Assert.False);
        Game.Play(1);
        Game.Network.Overrides.Clear();
        War.ReqBlocInfo(Assert.True);
        War.ReqBlocInfo(Assert.True);
        Game.Play(1);
        Assert.Equal(potions + 1, Balance(CURRENCY_TYPE_BLOCWAR_RECOVERYITEM_COIN));
    }

    [Fact]
    public void TheBossQuickensWithAStageThatItLoses()
    {
        Tap("EnterBtn", $"Cards/{Hero}", "Save");
        Game.Until(Views.PanelIsOpen<UIBlocWarBattleView>);
        MonsterSprite? boss = null;
        Game.Until(() => (boss = Battlefield.Sprites!.GetMonsters().FirstOrDefault(monster => monster.IsBoss)) != null, "the boss");

        var attack = boss!.skillManager!.GetSkills()[0];
        Game.Until(() => attack.CurState == Skill.State.CD && attack.TotalTime < attack.skillData.cdTime, "a shorter pause between blows");
    }

    [Fact]
    public void LeavingAFightCostsNothingAndDropsTheFactionsBonus()
    {
        var health = Health();
        Tap("EnterBtn", $"Cards/{Hero}", "Save");
        Game.Until(Views.PanelIsOpen<UIBlocWarBattleView>);
        Game.Play(2);
        Assert.True(Health() > health);

        Tap("Exit");
        Assert.Equal((health, 1, 0), (Health(), BlocWarEntries.GetRoleHp(Hero), War.Data.TotalScore));
        Assert.True(Views.PanelIsOpen<UIBlocWarMainView>());

        static OperationData Health() => Player.GetInstance().MainRoleProperty![102];
    }

    private void LoseAnswersOf(string api)
    {
        Game.Allow(api);
        Game.Network.Overrides[api] = async server =>
        {
            await server().ConfigureAwait(false);
            throw new HttpRequestException("The answer is lost.");
        };
    }

    private void Fight()
    {
        Tap("EnterBtn", $"Cards/{Hero}", "Save");
        Game.Until(Views.PanelIsOpen<UIBlocWarResultView>);
        Game.Play(1);
    }
}
