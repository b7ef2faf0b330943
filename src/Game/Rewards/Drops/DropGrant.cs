namespace Game.Rewards;

/// <summary>One reward on its way to the feature that owns it.</summary>
/// <param name="Item">The grant's own copy of the reward, which its owner changes to what was really given.</param>
/// <param name="Pass">The reason handed to the wallet.</param>
/// <param name="Source">The caller's batch flag.</param>
/// <param name="IsLast">Whether the reward is the last of its list.</param>
public readonly record struct DropGrant(DropResultItem Item, CurrencyObtainPass Pass, DropFlag Source, bool IsLast);
