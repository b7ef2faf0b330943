namespace Game.Meta;

/// <summary>The phase that a timed event is in.</summary>
public enum ActivityState
{
    WAIT,
    PRE,
    PLAY,

    /// <summary>Play has ended, but rewards can still be taken.</summary>
    CD,
    CLOSE,
    Permanent,
}
