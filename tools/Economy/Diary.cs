namespace Economy;

/// <summary>Prints how a player fares, and holds the run to the promises of the first minutes.</summary>
public sealed class Diary
{
    private const double FirstMinutes = 10 * 60;

    private double _lastPurchase;
    private double _longestWait;
    private double _level10At = double.PositiveInfinity;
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

    public void NoteDefeat(int level, bool timedOut)
    {
        _timeouts += timedOut ? 1 : 0;
        _falls += timedOut ? 0 : 1;
        _firstDefeat = _firstDefeat == 0 ? level : _firstDefeat;
    }

    /// <summary>Starts the next line's income afresh, so that gold from time away stays out of it.</summary>
    public void RestartIncome() => _lastLine = (Seconds, _earned);

    public void WriteLine(string when)
    {
        var systems = SystemsManager.GetInstance();
        var income = (_earned - _lastLine.Earned) * (OperationData)(60 / (Seconds - _lastLine.Seconds));
        int attackLevel = systems.AttributeGrowthSystem.GetCurrentLv(GameConstants.COMBAT_ATTRIBUTE_ATTACK_POWER);
        string power = systems.FightingCapacity.GetFCVStr();
        int heroLevel = systems.roleSystem.GetMaxLevelOfAllRole();
        Console.WriteLine($"{when,-14}{Passed,6}{power,10}{income,10}{attackLevel,11}{heroLevel,9}{_falls,6}{_timeouts,10}");
        RestartIncome();
    }

    public IReadOnlyList<Promise> Promises() =>
    [
        new("longest wait for an upgrade in the first ten minutes, s", _longestWait, 0, 20),
        new("level 10 passed after, s", _level10At, 0, 300),
        new("first defeat at level", _firstDefeat, 20, 30),
    ];
}
