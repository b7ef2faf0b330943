namespace Game.Save;

/// <summary>The direction of a currency change.</summary>
public enum MonitorOperation
{
    Plus = 0,
    Minus = 1,
}
