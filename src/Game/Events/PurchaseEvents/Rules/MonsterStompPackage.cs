namespace Game.Events.PurchaseEvents;

/// <summary>A link in the chain of offers of either purchase event.</summary>
public sealed class MonsterStompPackage(TableDatas.RowHandle row)
{
    private const int Free = 1;

    public int ID { get; } = row.IntID;

    public bool IsFree { get; } = row.Int("Type") == Free;

    public int RewardID { get; } = row.Int("Reward");

    public string paymentID { get; } = row.Text("PriceID");

    /// <summary>The picture behind its card.</summary>
    public string BG { get; } = row.Text("Bg");

    public string Title { get; } = row.Text("Tit");
}
