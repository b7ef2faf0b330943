namespace Game.Battle;

/// <summary>The special actions of CUSTOMIZE skills.</summary>
public enum CustomizeType
{
    RESET_TO_CD = 1,
    USE_TARGET_SKILL = 2,
    USE_SKILL_BY_QUALITY = 3,
    END_STUN = 4,

    /// <summary>Ends the other side's summons of a <see cref="Hazard"/> within the skill's scope.</summary>
    PUT_OUT = 5,

    /// <summary>A vehicle lets its passengers out.</summary>
    UNLOAD = 6,
}
