namespace Protocol;

/// <summary>A rival on offer in the manor, with the factors of the stake that a win and a loss pay.</summary>
public sealed class ManorPlayer : PvpPlayer
{
    public FightData FightData { get; set; } = new();

    public ItemData[] RoleData { get; set; } = [];

    public float WinCoinNum { get; set; }

    public float LoseCoinNum { get; set; }
}
