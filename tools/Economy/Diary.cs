namespace Economy;

/// <summary>Follows a player through the game's own messages, and holds the run to the promises of the pace.</summary>
public sealed class Diary
{
    /// <summary>The days within which the last street must fall.</summary>
    public const int LongRun = 30;

    private const int FirstLevelID = 10101;
    private const int NewsDays = 8;
    private const int Week = 7;

    private readonly Wallet _wallet = new();
    private readonly HashSet<string> _open = [];
    private readonly HashSet<int> _daysWithNews = [];
    private readonly List<string> _news = [];
    private Scope _visit = new();
    private DateTimeOffset _visitBegan;
    private DateTimeOffset? _born;
    private double _minutesBefore;
    private int _weeks;
    private int _passedInFirstWeek;
    private int _defeats;
    private int _passedAtLastVisit;
    private int _stuckVisits;
    private int _mostStuckVisits;
    private int _daysBegun;
    private (int Level, double Minutes, double Overcome) _firstDefeat = (0, double.PositiveInfinity, double.PositiveInfinity);
    private double _lastLevelDay = double.PositiveInfinity;

    /// <summary>The last street that was won.</summary>
    public int Passed { get; private set; }

    /// <summary>Minutes spent playing, not counting time away.</summary>
    public double Minutes => _minutesBefore + (Now - _visitBegan).TotalMinutes;

    private static DateTimeOffset Now => Time.Clock.GetUtcNow();

    private double Days => (Now - _born!.Value).TotalDays;

    public void BeginVisit()
    {
        _born ??= Now;
        _visitBegan = Now;
        _visit = new Scope();
        _wallet.Watch(_visit);
        MSG_LEVEL_JUDGE.Listen(_visit, (level, judge, _) => OnAreaJudged(level, judge));
        MSG_EPISODE_JUDGE.Listen(_visit, OnLevelJudged);
        MSG_SYSTEM_OPEN.Listen(_visit, (system, _) => OnOpened(system));
    }

    public void EndVisit()
    {
        _daysBegun = (int)Days + 1;
        WriteLine($"day {Days:0.0}");
        _visit.Dispose();
        _minutesBefore = Minutes;
        _visitBegan = Now;
        _stuckVisits = Passed > _passedAtLastVisit || Passed == Balance.MainLevels ? 0 : _stuckVisits + 1;
        _mostStuckVisits = Math.Max(_mostStuckVisits, _stuckVisits);
        _passedAtLastVisit = Passed;
        if ((int)Days / Week > _weeks)
        {
            _weeks++;
            _passedInFirstWeek = _weeks == 1 ? Passed : _passedInFirstWeek;
            _wallet.Print();
            Console.WriteLine($"attack: {string.Join(", ", AttackParts())}");
        }
    }

    /// <summary>Adds to the news of the next line.</summary>
    public void Note(string news) => _news.Add(news);

    public void WriteLine(string when)
    {
        var systems = SystemsManager.GetInstance();
        var attackLevel = systems.AttributeGrowthSystem.GetCurrentLv(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER);
        var power = systems.FightingCapacity.GetFCVStr();
        Console.WriteLine($"{when,-9}{Minutes,6:0} min  street {Passed,-4}{_defeats,3} defeats  power {power,-8}" +
            $"attack lv {attackLevel,-5}hero lv {systems.roleSystem.GetMaxLevelOfAllRole(),-4}{string.Join(' ', _news)}");
        _defeats = 0;
        _news.Clear();
    }

    /// <summary>Prints the currencies and the promises; false when a promise is broken.</summary>
    public bool Close(IEnumerable<Promise> promises)
    {
        _wallet.Print();
        Console.WriteLine(string.Join('\n', promises));
        return promises.All(promise => promise.IsKept);
    }

    /// <summary>The promises that a run of this length can judge.</summary>
    public IEnumerable<Promise> Promises()
    {
        yield return new($"first defeat, in street {_firstDefeat.Level}, after, min", _firstDefeat.Minutes, 5, 15);
        yield return new("overcome within, min", _firstDefeat.Overcome - _firstDefeat.Minutes, 0, 10);
        yield return new("most visits in a row without a new street", _mostStuckVisits, 0, 2);
        if (_daysBegun >= NewsDays)
        {
            var days = _daysWithNews.Count(day => day < NewsDays);
            yield return new($"days with something new, of the first {NewsDays}", days, NewsDays, NewsDays);
        }

        if (_weeks > 0)
        {
            const int BeforePromisedHeroes = HeroPromiseCheck.LevelAfterFirstWeek - FirstLevelID + 1;
            yield return new("streets won in the first week", _passedInFirstWeek, 0, BeforePromisedHeroes);
        }

        if (_daysBegun >= LongRun || Passed == Balance.MainLevels)
        {
            yield return new("last street won on day", _lastLevelDay, 18, LongRun);
        }
    }

    // The leader's attack as the product it is: the bases, then each provider's factor.
    private static IEnumerable<string> AttackParts() =>
        from contribution in PropertyManager.GetInstance().CurrentMainRoleProperty?
            .FindPropertyParametersList(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER)?.Givers.ToArray() ?? []
        from slot in contribution.Parameters.Slots.ToArray()
        where slot.Value > OperationData.Zero
        orderby slot.Type
        let share = AttributeCalculationFormula.IsModifier(slot.Type) ? $"x{OperationData.One + slot.Value}" : $"+{slot.Value}"
        select $"{contribution.Provider} {share}";

    private static bool IsStreet(int levelID) => LevelCatalogue.TypeOf(levelID) == GameConstants.LEVEL_TYPE_MAIN;

    private void OnOpened(string system)
    {
        if (_open.Add(system))
        {
            _news.Add(TableDatas.GetRow("system_open", system).Text("Name"));
            _daysWithNews.Add((int)Days);
        }
    }

    private void OnAreaJudged(int levelID, int judge)
    {
        if (IsStreet(levelID) && judge == GameConstants.LEVEL_ARE_JUDGE_FAIL)
        {
            _defeats++;
            _firstDefeat = _firstDefeat.Level == 0 ? (levelID - FirstLevelID + 1, Minutes, double.PositiveInfinity) : _firstDefeat;
        }
    }

    private void OnLevelJudged(int levelID, int judge)
    {
        if (!IsStreet(levelID) || judge != GameConstants.LEVEL_ARE_JUDGE_SUCCESS)
        {
            return;
        }

        var level = levelID - FirstLevelID + 1;
        Passed = Math.Max(Passed, level);
        if (_firstDefeat.Level > 0 && level >= _firstDefeat.Level && double.IsPositiveInfinity(_firstDefeat.Overcome))
        {
            _firstDefeat.Overcome = Minutes;
        }

        if (level == Balance.MainLevels && double.IsPositiveInfinity(_lastLevelDay))
        {
            _lastLevelDay = Days;
        }
    }
}
