namespace Game.Modes.Manor;

/// <summary>The chances of the three prizes on one card of the bank; games go on through the rows where the last one stopped.</summary>
[Table("manor_bank")]
public sealed record ManorBankTableData(int ID, int PropProbability1, int PropProbability2, int PropProbability3)
{
    public int[] Weights => [PropProbability1, PropProbability2, PropProbability3];
}
