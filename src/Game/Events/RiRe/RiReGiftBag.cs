namespace Game.Events.RiRe;

/// <summary>A bag that is sold during the event; with -1 purchases, without limit.</summary>
[Table("spin_offer")]
public sealed record RiReGiftBag(
    int ID,
    [Field("Reward")] int DropID,
    [Field("PriceID")] string PaymentID,
    [Field("Text")] string Title,
    [Field("Time")] int PurchaseTimes)
{
    public bool IsLimited => PurchaseTimes != -1;
}
