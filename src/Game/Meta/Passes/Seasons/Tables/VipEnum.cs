namespace Game.Meta;

/// <summary>What a season sells: its gold track, everything at once, and everything for who has gold already.</summary>
public enum VipEnum
{
    vip1,
    vip2,
    vip2_1,
}
