namespace Game.Battle;

/// <summary>What the strip above the street shows for one stage of one area.</summary>
/// <param name="Title">The text on the sign; null hides the whole strip.</param>
/// <param name="Bar">The bar below the sign.</param>
/// <param name="Detail">A line below the bar, such as the wave.</param>
/// <param name="Button">The button to the right of the sign.</param>
/// <param name="HasMap">Whether the button to the world map shows.</param>
/// <param name="LoopKey">What the line of a street that repeats says.</param>
/// <param name="StageIcon">What stands beside the number of damage stages: a chest only where each of them brings one.</param>
public sealed record LevelStrip(
    string? Title,
    LevelStrip.BarKind Bar = LevelStrip.BarKind.None,
    string Detail = "",
    LevelStrip.ButtonKind Button = LevelStrip.ButtonKind.None,
    bool HasMap = false,
    string LoopKey = "level_looping",
    string StageIcon = "icon-fist")
{
    public enum BarKind
    {
        None,

        /// <summary>How many areas lie behind the team.</summary>
        Progress,

        /// <summary>A line that says that the street repeats.</summary>
        Loop,

        /// <summary>What is left of the time limit.</summary>
        Time,

        /// <summary>The damage stages of a boss, with their number.</summary>
        Damage,
    }

    public enum ButtonKind
    {
        None,
        Boss,
        NextLand,
    }
}
