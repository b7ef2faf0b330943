namespace Game.Modes.Urban;

/// <summary>A thing that can stand on a map.</summary>
/// <param name="Parameter">
/// For a monster or a treasure, which of the chapter's levels or drops it has; for a key, portal or extinguisher, the row of what it
/// works on; for an observatory, how far it sees.
/// </param>
/// <param name="Height">How tall its picture is drawn on the map.</param>
[Table("war_item")]
public sealed record WarItemRow(
    int ID,
    string Symbol,
    int ItemType,
    int Parameter,
    string ItemRes,
    int Height,
    string Stand,
    int Fog,
    int Reset,
    int BonusPoints,
    int DeadDropItem,
    int Ignite,
    string StandbyEffects,
    string ActivationEffects,
    string AfterActivationEffects,
    string DeadEffects,
    string DeadSound,
    string ActivationKey,
    string ItemName,
    string ItemKey,
    string ItemKey2,
    string ItemButton,
    string ItemIcon)
{
    public const int PerRun = 0;
    public const int Permanent = 1;
}
