namespace Economy;

/// <summary>Prints how a player fares, and holds the run to the promises of the first minutes.</summary>
public sealed class Diary
{
    private const double FirstMinutes = 10 * 60;

    private double _lastPurchase;
    private double _longestWait;
    private double _level10At = double.PositiveInfinity;
    private int _firstDefeat;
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
        Console.WriteLine($"{"when",-14}{"level",6}{"power",10}{"gold/min",10}{"attack lv",11}{"hero lv",9}{"defeats",9}");
    }

    /// <summary>Seconds spent playing, not counting time away.</summary>
    public double Seconds { get; set; }

    public int Passed { get; private set; }

    public int Defeats { get; private set; }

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

    public void NoteDefeat(int level)
    {
        Defeats++;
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
        Console.WriteLine($"{when,-14}{Passed,6}{power,10}{income,10}{attackLevel,11}{systems.roleSystem.GetMaxLevelOfAllRole(),9}{Defeats,9}");
        RestartIncome();
    }

    public bool KeepsPromises() =>
        Judge("longest wait for an upgrade in the first ten minutes, s", _longestWait, 0, 20)
        & Judge("level 10 passed after, s", _level10At, 0, 300)
        & Judge("first defeat at level", _firstDefeat, 20, 30);

    private static bool Judge(string what, double value, double least, double most)
    {
        bool holds = value >= least && value <= most;
        Console.WriteLine($"{what}: {value:0} ({least} to {most}) {(holds ? "ok" : "MISSED")}");
        return holds;
    }
}
