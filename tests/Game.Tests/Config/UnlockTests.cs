/*
 * Tests when systems open: condition expressions, progress events, date ranges, finished guides,
 * switches in baseconfig and malformed parameters. Start loads the rows, runs the start-up calls
 * of SystemManagement in order and then records the ids announced by MSG_SYSTEM_OPEN. Tests then
 * post events or call Check and look at IsSystemOpen or at the recorded ids.
 */
namespace Game.Tests;

public sealed class UnlockTests : IDisposable
{
    private const string Titles = "ID,OpenExpression,ConditionOpen0,OpenPara0,ConditionOpen1,OpenPara1,ConditionOpen2,OpenPara2\n";

    private readonly HeadlessHost _host = new();
    private readonly List<string> _announced = [];

    private static SystemManagement Unlocks => SystemManagement.GetInstance();

    public void Dispose() => _host.Dispose();

    /// <summary>
    /// Conditions 0, 1 and 2 come out true, false and true. 1&amp;0|2 is read as 1&amp;(0|2) and
    /// fails, whereas reading from the left would open it; brackets change that. The number 7 names
    /// no condition and still counts as met.
    /// </summary>
    [Theory]
    [InlineData("0&1|2", true)]
    [InlineData("1&0|2", false)]
    [InlineData("(1&0)|2", true)]
    [InlineData("(0|1)&1", false)]
    [InlineData("7", true)]
    [InlineData("", false)]
    [InlineData("0&", false)]
    [InlineData("(0", false)]
    [InlineData("0)", false)]
    public void ExpressionsApplyFromTheRightAndMalformedOnesNeverHold(string expression, bool opens)
    {
        Start($"1,{expression},1,10-99,1,11,1,12");
        Unlocks.SetProgressSource(SystemConditionType.LEVEL_COMPLETE, level => level is 10 or 12);

        Unlocks.Check();

        Assert.Equal(opens, SystemManagement.IsSystemOpen("1"));
    }

    [Fact]
    public void EventsOpenASystemOnceAndEveryCheckAnnouncesItAgain()
    {
        Start("1,0&1,1,10,6,3");
        // Start has already run Init, so this second run also shows that repeating it does not
        // double the announcement.
        Unlocks.Init();
        var calls = 0;
        var triggers = new List<(Tutorial.Trigger, int)>();
        MSG_TUTORIAL_TRIGGER.Listen(SingletonManager.GameScope, (trigger, id, _) => triggers.Add((trigger, id)));
        SystemManagement.WhenOpen("1", SingletonManager.GameScope, () => calls++);

        // The lost level must not count, so the system stays closed although the reported 4 wins
        // cover the 3 asked for.
        MSG_EPISODE_JUDGE.Post(10, GameConstants.LEVEL_ARE_JUDGE_FAIL);
        SystemManagement.Report(SystemConditionType.PVP_WIN, 4);
        Assert.Empty(_announced);

        MSG_EPISODE_JUDGE.Post(10, GameConstants.LEVEL_ARE_JUDGE_SUCCESS);
        MSG_EPISODE_JUDGE.Post(10, GameConstants.LEVEL_ARE_JUDGE_SUCCESS);
        Assert.Equal(["1"], _announced);

        // Check announces an open system again, but the WhenOpen callback and the tutorial trigger
        // stay at one call each.
        Unlocks.Check();
        Assert.Equal((2, 1), (_announced.Count, calls));
        Assert.Equal([(Tutorial.Trigger.SYSTEM_OPEN, 1)], triggers);
    }

    [Theory]
    [InlineData(-1, 1, true)]
    [InlineData(0, 1, true)]
    [InlineData(-5, 0, false)]
    [InlineData(1, 5, false)]
    public void ADateRangeIncludesItsStartButNotItsEnd(int start, int end, bool opens)
    {
        // Dates are built from the game's own clock, so offset 0 is the very second that Check
        // compares with: it opens as a start and fails as an end.
        static string FromNow(int seconds) =>
            DateTime.UnixEpoch.AddSeconds(TimeHelper.GetTimeStamp() + seconds).ToString("yyyy.M.d.H.m.s");
        Start($"1,0,7,{FromNow(start)}-{FromNow(end)}");

        Unlocks.Check();

        Assert.Equal(opens, SystemManagement.IsSystemOpen("1"));
    }

    [Fact]
    public void AGuideThatEndedBeforeTheRestartStillCounts()
    {
        Tutorial.GetInstance().Init();
        TutorialProxy.GetInstance().Initialized();
        // The count is set before the system starts, so no event reports it later; the condition
        // has to read the stored count. Guide 14 has none and stays closed.
        TutorialProxy.GetInstance().SetCompletionCount("13");
        Start("1,0,4,13\n2,0,4,14");

        Unlocks.Check();

        Assert.Equal([true, false], new[] { "1", "2" }.Select(SystemManagement.IsSystemOpen));
    }

    [Fact]
    public void ASwitchedOffSystemStaysClosedAndAMalformedParameterOpensNothing()
    {
        TableDatas.LoadCsv("baseconfig", "ID,Parameter1,Parameter3\n436,0,\n12802,,1");
        // 138 and 128 have the same expression and no conditions, so the baseconfig rows are there
        // to set them apart. The parameter soon is not a number and keeps 5 closed.
        Start("138,0\n128,0\n5,0,1,soon");

        Unlocks.Check();

        Assert.Equal([false, true, false], new[] { "138", "128", "5" }.Select(SystemManagement.IsSystemOpen));
    }

    /// <summary>
    /// The table must be in the store before Init reads it. Listening starts last, so announcements
    /// made during start-up are not recorded.
    /// </summary>
    private void Start(string rows)
    {
        TableDatas.LoadCsv(SystemCsv.TableName, Titles + rows);
        Unlocks.Init();
        Unlocks.Initialized();
        Unlocks.OnFinished();
        MSG_SYSTEM_OPEN.Listen(SingletonManager.GameScope, (id, _) => _announced.Add(id));
    }
}
