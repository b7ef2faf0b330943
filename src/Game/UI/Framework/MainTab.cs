namespace Game.UI;

/// <summary>The tabs of the dock from left to right; the number is the index that <see cref="MSG_UI_SWITCH_MAIN_TOGGLE"/> takes.</summary>
public enum MainTab
{
    Role,
    Partner,
    Dungeon,
    Castle,
    Shop,
    BigMap,
}
