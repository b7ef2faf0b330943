/// <summary>The switches of the settings screen; the numbers are stored.</summary>
public static class SettingType
{
    public const int Music = 1;
    public const int Effects = 2;
    public const int Shake = 3;
    public const int PowerSaving = 4;
}
