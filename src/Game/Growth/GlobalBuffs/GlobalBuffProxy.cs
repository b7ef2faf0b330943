/// <summary>The player's timed privileges. Nothing grants one yet, so none is held.</summary>
public sealed class GlobalBuffProxy : SingletonObject<GlobalBuffProxy>
{
    public bool HasBuff(GlobalBuffType type) => false;
}
