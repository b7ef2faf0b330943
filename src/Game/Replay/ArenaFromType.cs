namespace Game.Replay;

/// <summary>The screen that an arena or lord fight was started from, and so the one to return to.</summary>
public enum ArenaFromType
{
    Rank,
    Challenge,
    Message,
    LordMain,
    LordPlayer,
    LordHelp,
    LordPlayerInfo,
}
