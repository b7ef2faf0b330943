namespace Game.Battle;

/// <summary>The values of the environment parameter MoveMode.</summary>
public enum TeamMoveMode
{
    MoveXTo = 1,
    MoveXBy = 2,
    CantMove = 3,
}
