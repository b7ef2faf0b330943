namespace Game.Growth;

/// <summary>The gift of one day.</summary>
[Table("checkin")]
public sealed record CheckInRow([Field("ID")] int Day, UICheckInType Type, int Parameter, int Num, string Res, string Text)
{
    /// <summary>What the day gives this player as things stand.</summary>
    public DropResultItem Reward => Type switch
    {
        UICheckInType.Drop => DropSystem.GetInstance().GetPossibleDrop(Parameter).Items[0],
        UICheckInType.Role => DropSystem.GetInstance().Output.TurnIfOwned(new(DropContentItemType.Role, Parameter, 1)),
        UICheckInType.Item => new(DropContentItemType.Item, Parameter, Num),
        _ => new(DropContentItemType.Currency, Parameter, Num),
    };

    /// <summary>Currencies lie on the card as a picture of their own, without a frame.</summary>
    public RewardLook LookOf(DropResultItem reward)
    {
        var look = RewardLook.OfCard(reward);
        return Type == UICheckInType.Currency && Res.Length > 0 ? look with { Icon = Res, Quality = 0 } : look;
    }

    public DropResult Grant() => Type == UICheckInType.Drop
        ? DropSystem.GetInstance().Drop(Parameter, CurrencyObtainPass.七日任务)
        : DropSystem.GetInstance().DropItem(Reward, CurrencyObtainPass.七日任务);
}
