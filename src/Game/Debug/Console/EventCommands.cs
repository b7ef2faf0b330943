/*
 * Puts the limited-time events into a state that a tester wants, by passing or skipping levels,
 * setting progress back to 1 or clearing counters. The methods keep no state here and act on the
 * event singletons. None of them prints, so a run that succeeds answers with an empty text.
 */
using Game.Events.Sheep;
using Game.Events.Stomp;
using Game.Modes.Lord;
using Game.Modes.StarryBase;
using static Game.Debug.CommandType;

namespace Game.Debug;

// The sheep, the monster stomp, the star base and the lord.
internal static class EventCommands
{
    /// <summary>
    /// The spending command takes this fixed sum on each run and reads no parameter.
    /// </summary>
    private const int SpentCents = 100;

    private static PurchaseEventMonsterStompProxy Stomp => PurchaseEventMonsterStompProxy.GetInstance();

    private static SheepLevelSelectProxy Sheep => SheepLevelSelectProxy.GetInstance();

    /// <summary>
    /// Arguments are evaluated from left to right, so the level is read before Win() runs. Swapping
    /// them could show a level that Win() has already moved on to.
    /// </summary>
    [Runs(zazu通过当前关卡)]
    private static void PassSheepLevel(CommandRun run) =>
        Sheep.ShowResult(new UISheepResultModel(Sheep.CurrentLevel, isWon: true, Sheep.Win()));

    [Runs(zazu快进关卡)]
    private static void SkipSheepLevels(CommandRun run) => Sheep.AddCompletedLevel(run.Int(0));

    /// <summary>
    /// Without a parameter it goes to level 1; a word that is no whole number ends the command with
    /// a FormatException.
    /// </summary>
    [Runs(羊活动跳关)]
    private static void GoToSheepLevel(CommandRun run) => PurchaseEventSheepProxy.GetInstance().GMToLevel(run.IntOr(0, 1));

    [Runs(打地鼠累计消费)]
    private static void CountSpending(CommandRun run) => Stomp.Event.Spending.OnRechargeSuccess(SpentCents);

    [Runs(CommandType.PVPShop)]
    private static void OpenStompOffers(CommandRun run) => UIManager.GetInstance().OpenSample(nameof(UIMonsterStompPackageView));

    [Runs(怪兽践踏_重置关卡进度)]
    private static void ResetStompLevel(CommandRun run) => Stomp.Event.LevelProgressProxy.CurrentLevelID = 1;

    [Runs(怪兽践踏_重置升级进度)]
    private static void ResetShelter(CommandRun run) => Stomp.SetShelterLevel(1);

    [Runs(设置星球大战段位)]
    private static void SetStarryTier(CommandRun run) => StarryBaseProxy.GetInstance().CurrentTier = run.Int(0);

    [Runs(领主_增加征服次数)]
    private static void ClearConquests(CommandRun run) => LordProxy.GetInstance().OnGM_ClearAttackTimes();

    [Runs(领主_增加帮助刷新次数)]
    private static void ClearHelpRefreshes(CommandRun run) => LordProxy.GetInstance().OnGM_ClearHelpTimes();
}
