namespace Game.Events.PurchaseEvents;

/// <summary>The three drops for so much of an event's experience.</summary>
[Table("purchase_event_pass")]
public record MonsterStompPassReward(int Id, int Exp, int FreeReward, int GoldReward, int LuxuryReward)
{
    public PassStep Step => new(Id, Exp, Exp, [PassPrize.OfDrop(FreeReward), PassPrize.OfDrop(GoldReward), PassPrize.OfDrop(LuxuryReward)]);
}
