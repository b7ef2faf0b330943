/// <summary>The player's legendary weapons. So far nobody has any.</summary>
public sealed class GodWeaponProxy : SingletonObject<GodWeaponProxy>
{
    public int SkinID => 0;
}
