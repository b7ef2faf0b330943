namespace Economy;

/// <summary>Prints how a player fares, and holds the run to the promises of the pace.</summary>
public sealed class Diary
{
    public const int Week = 7;

    private const int Month = 30;
    private const double FirstMinutes = 10 * 60;

    private readonly List<int> _passedByDay = [];
    private int _passedAtLastVisit;
    private int _stuckVisits;
    private int _mostStuckVisits;
    private double _lastPurchase;
    private double _longestWait;
    private double _level10At = double.PositiveInfinity;
    private double _partnerAt = double.PositiveInfinity;
    private double _secondHeroAt = double.PositiveInfinity;
    private int _firstDefeat;
    private int _falls;
    private int _timeouts;
    private (double Seconds, OperationData Earned) _lastLine;
    private OperationData _earned;

    public Diary()
    {
        MSG_COIN_CHANGED.Listen(SingletonManager.GameScope, (currency, _, operation, amount, _) =>
        {
            if (currency == GameConstants.CURRENCY_TYPE_GOLD && operation == MonitorOperation.Plus)
            {
                _earned += (OperationData)amount;
            }
        });
        Console.WriteLine($"{"when",-14}{"level",6}{"power",10}{"gold/min",10}{"attack lv",11}{"hero lv",9}{"fell",6}{"too slow",10}");
    }

    /// <summary>Seconds spent playing, not counting time away.</summary>
    public double Seconds { get; set; }

    public int Passed { get; private set; }

    public void NotePurchase()
    {
        if (_lastPurchase < FirstMinutes)
        {
            _longestWait = Math.Max(_longestWait, Seconds - _lastPurchase);
        }

        _lastPurchase = Seconds;
    }

    public void NoteWin(int level)
    {
        _level10At = level == 10 ? Math.Min(_level10At, Seconds) : _level10At;
        Passed = Math.Max(Passed, level);
    }

    public void NoteTeam(int partners, int heroes)
    {
        _partnerAt = partners > 0 ? Math.Min(_partnerAt, Seconds) : _partnerAt;
        _secondHeroAt = heroes > 1 ? Math.Min(_secondHeroAt, Seconds) : _secondHeroAt;
    }

    public void NoteDefeat(int level, bool timedOut)
    {
        _timeouts += timedOut ? 1 : 0;
        _falls += timedOut ? 0 : 1;
        _firstDefeat = _firstDefeat == 0 ? level : _firstDefeat;
    }

    public void NoteVisit()
    {
        _stuckVisits = Passed > _passedAtLastVisit ? 0 : _stuckVisits + 1;
        _mostStuckVisits = Math.Max(_mostStuckVisits, _stuckVisits);
        _passedAtLastVisit = Passed;
    }

    public void EndDay()
    {
        _passedByDay.Add(Passed);
        WriteLine($"end of day {_passedByDay.Count}");
        if (_passedByDay.Count % Week == 0)
        {
            Console.WriteLine($"  attack: {string.Join(", ", AttackParts())}");
        }
    }

    /// <summary>Starts the next line's income afresh, so that gold from time away stays out of it.</summary>
    public void RestartIncome() => _lastLine = (Seconds, _earned);

    public void WriteLine(string when)
    {
        var systems = SystemsManager.GetInstance();
        var income = (_earned - _lastLine.Earned) * (OperationData)(60 / (Seconds - _lastLine.Seconds));
        var attackLevel = systems.AttributeGrowthSystem.GetCurrentLv(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER);
        var power = systems.FightingCapacity.GetFCVStr();
        var heroLevel = systems.roleSystem.GetMaxLevelOfAllRole();
        Console.WriteLine($"{when,-14}{Passed,6}{power,10}{income,10}{attackLevel,11}{heroLevel,9}{_falls,6}{_timeouts,10}");
        RestartIncome();
    }

    /// <summary>The promises that a run of this length can judge.</summary>
    public IEnumerable<Promise> Promises()
    {
        yield return new("longest wait for an upgrade in the first ten minutes, s", _longestWait, 0, 20);
        yield return new("level 10 passed after, s", _level10At, 0, 300);
        yield return new("a partner after, s", _partnerAt, 0, 120);
        yield return new("a second hero after, s", _secondHeroAt, 0, 900);
        yield return new("first defeat at level", _firstDefeat, 20, 30);
        if (_passedByDay.Count > 0)
        {
            yield return new("most visits in a row without a new level", _mostStuckVisits, 0, Playthrough.VisitsPerDay - 1);
        }

        if (_passedByDay.Count >= Week || Passed == Balance.MainLevels)
        {
            yield return new("level after a week", _passedByDay.ElementAtOrDefault(Week - 1), 120, 140);
        }

        if (_passedByDay.Count >= Month || Passed == Balance.MainLevels)
        {
            var days = _passedByDay.Count(passed => passed < Balance.MainLevels) + 1;
            yield return new("last level passed on day", days, 2 * Week, Month);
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
}
