namespace Game.Battle;

/// <summary>SEQUENTIAL skills queue behind the running one, PARALLEL ones start at once, ATTACH ones only with another.</summary>
public enum ReleaseType
{
    SEQUENTIAL = 1,
    PARALLEL = 2,
    ATTACH = 3,
}
