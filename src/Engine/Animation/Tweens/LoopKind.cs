namespace Engine.Animation;

/// <summary>How a repeated tween goes on from its end.</summary>
public enum LoopKind
{
    Restart,

    /// <summary>Back and forth; each way counts as one loop.</summary>
    Yoyo,

    /// <summary>Onwards by the same amount again.</summary>
    Incremental,
}
