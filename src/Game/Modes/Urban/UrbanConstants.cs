namespace Game.Modes.Urban;

public static class UrbanConstants
{
    public const int FirstChapter = 101;

    /// <summary>Items that appear during a run are numbered from here, above those that the maps place.</summary>
    public const int DynamicItemStartID = 10000000;
}
