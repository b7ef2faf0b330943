namespace Game.Meta;

/// <summary>A common item as the roulettes see it: from which event on it can be wished for, and the drop that pays for the wish.</summary>
[Table("common_item")]
public sealed record CommonItemData(int ID, int Type, int Order, int Reward, string IconBig);
