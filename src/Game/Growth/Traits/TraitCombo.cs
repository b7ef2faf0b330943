namespace Game.Growth;

/// <summary>A mark that a slot can carry. The more slots carry it, the higher its level; only the level reached counts.</summary>
[Table("characteristic_group")]
public sealed record TraitCombo(int ID, string ComboIcon, string ComboMap, string ComboName, string ComboDescribe);
