namespace Game.Modes.Manor;

/// <summary>What the manor's tables answer: the calendar, the chance cards and the bank's ladder.</summary>
public static class ManorTableDatas
{
    /// <summary>The bank's game ends when a prize has come so often.</summary>
    private const int Match = 3;

    /// <summary>For every row of the calendar the period that runs at that moment, or else the next one to open.</summary>
    public static IEnumerable<ManorOpenTableData> Upcoming(long now) => TableDatas.GetRows(ManorOpenTableData.Table)
        .Select(row => ManorOpenTableData.At(row, now)).Where(period => period.endTime > now);

    /// <summary>The period that opens next, whatever runs at that moment.</summary>
    public static ManorOpenTableData? GetNextData(long now) => Upcoming(now)
        .SelectMany(period => Upcoming(period.endTime).Prepend(period))
        .Where(period => period.startTime > now)
        .MinBy(period => period.startTime);

    public static ManorOpenTableData? GetTableData(int id) => ManorOpenTableData.Find(id);

    public static ManorEventTableData GetRandomManorEvent() => WeightedDraw.Pick(Rows<ManorEventTableData>.All, card => card.EventWeight);

    /// <summary>The step after the given one; the first after the last or an unknown one.</summary>
    public static ManorBankTableData GetNextBankTD(int number)
    {
        var ladder = Rows<ManorBankTableData>.All.Where(step => step.Weights.Sum() > 0).ToList();
        return ladder[(ladder.FindIndex(step => step.ID == number) + 1) % ladder.Count];
    }

    /// <summary>Draws prizes (1 to 3) from the step after the given one on, until one has come three times.</summary>
    public static (List<int> Prizes, int LastNumber) GetBankSequence(int number)
    {
        var prizes = new List<int>();
        do
        {
            var step = GetNextBankTD(number);
            number = step.ID;
            prizes.Add(WeightedDraw.Index(step.Weights) + 1);
        }
        while (prizes.Count(prize => prize == prizes[^1]) < Match);

        return (prizes, number);
    }
}
