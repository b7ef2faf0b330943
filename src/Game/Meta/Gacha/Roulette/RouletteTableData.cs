/*
 * Describes one row of the turntable table and turns its type, id and amount into a drop: Prop
 * gives an item, any other type a currency.
 */
namespace Game.Meta;

/// <summary>One slot of the daily wheel.</summary>
[Table("turntable")]
public sealed record RouletteTableData(
    [Field("ID")] int index,
    [Field("Type")] RouletteTableData.AwardType awardType,
    [Field("itemID")] int awardID,
    [Field("Num")] int awardNum,
    int weight)
{
    public enum AwardType
    {
        Prop = 1,
        Currency = 2,
    }

    public DropResultItem Reward =>
        new(awardType == AwardType.Prop ? DropContentItemType.Item : DropContentItemType.Currency, awardID, awardNum);
}
