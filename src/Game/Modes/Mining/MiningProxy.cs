/// <summary>The mine. So far nobody has dug.</summary>
public sealed class MiningProxy : SingletonObject<MiningProxy>
{
    public int Depth => 0;
}
