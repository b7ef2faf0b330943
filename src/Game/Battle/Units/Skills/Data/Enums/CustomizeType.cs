namespace Game.Battle;

/// <summary>The special actions of CUSTOMIZE skills.</summary>
public enum CustomizeType
{
    RESET_TO_CD = 1,
    USE_TARGET_SKILL = 2,
    USE_SKILL_BY_QUALITY = 3,
}
