namespace Game.Battle;

/// <summary>What an impact may leave on its target besides damage.</summary>
public enum EffectType
{
    NONE = 0,
    DIZZINESS = 1,
}
