namespace Game.Modes.Fishing;

/// <summary>The weights of orders of one to four plates, from a number of casts on.</summary>
[Table("fish_order")]
public sealed record FishOrderRow(int Number, int Fish_min, int Fish1, int Fish2, int Fish3, int Fish4);
