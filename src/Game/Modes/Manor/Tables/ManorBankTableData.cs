namespace Game.Modes.Manor;

/// <summary>The chances of the three prizes on one card of the bank; games go on through the rows where the last one stopped.</summary>
[Table("manor_bank")]
public sealed record ManorBankTableData(int ID, int PropProbability1, int PropProbability2, int PropProbability3)
{
    public const int Match = 3;

    private int[] Weights => [PropProbability1, PropProbability2, PropProbability3];

    /// <summary>Draws prizes (1 to 3) until one has come three times.</summary>
    public static (List<int> Prizes, int LastNumber) GetBankSequence(int number)
    {
        var ladder = Rows<ManorBankTableData>.All.Where(step => step.Weights.Sum() > 0).ToList();
        var place = ladder.FindIndex(step => step.ID == number);
        var prizes = new List<int>();
        do
        {
            place = (place + 1) % ladder.Count;
            prizes.Add(WeightedDraw.Index(ladder[place].Weights) + 1);
        }
        while (prizes.Count(prize => prize == prizes[^1]) < Match);

        return (prizes, ladder[place].ID);
    }
}
