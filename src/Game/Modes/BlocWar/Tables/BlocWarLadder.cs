namespace Game.Modes.BlocWar;

/// <summary>Whose progress or rank a reward goes by.</summary>
public enum BlocWarLadder
{
    Personal = 1,
    Faction = 2,
}
