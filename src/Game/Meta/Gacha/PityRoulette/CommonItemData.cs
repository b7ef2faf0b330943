namespace Game.Meta;

/// <summary>A common item as the roulettes see it: what can be wished for, from which event on, and the drop that pays for the wish.</summary>
[Table("common_item")]
public sealed record CommonItemData(int ID, int Type, int Order, int Reward, string IconBig);
