namespace Game.Growth;

/// <summary>So many of a currency or prop, for a price in elixir.</summary>
public sealed record AlchemyWareInfo(int id, int nums, int price);
