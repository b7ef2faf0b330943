namespace Game.Modes.Stronghold;

/// <summary>How a bound that counts changes what the earlier ones have left.</summary>
public delegate Number Combination(Number accumulated, Number boundValue);
