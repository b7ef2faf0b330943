namespace Game.Events.Sprint;

/// <summary>A gift bag as one type of sprint sells it.</summary>
public sealed record SprintOutGiftBag(int ID, int Level, int DropID, string PaymentID, string Title, int PurchaseTimes)
{
    public bool IsForVideo => PaymentID == "-1";
}
