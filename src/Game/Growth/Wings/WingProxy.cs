/// <summary>The player's wings. So far nobody has any.</summary>
public sealed class WingProxy : SingletonObject<WingProxy>
{
    public int AvatarID => 0;
}
