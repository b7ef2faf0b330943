namespace Game.Meta;

/// <summary>A task's place on the journal's ladder: still to come, the one whose turn it is, or behind.</summary>
public enum GrowthJournaItemlStatus
{
    Lock = 0,
    Active = 1,
    Collected = 2,
}
