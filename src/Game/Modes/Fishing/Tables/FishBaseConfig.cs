namespace Game.Modes.Fishing;

/// <summary>The parameters of fishing.</summary>
[Table("fish_baseconfig")]
public sealed record FishBaseConfig(int ID, string Parameter1, float Parameter2 = 0, float Parameter3 = 0, float Parameter4 = 0)
{
    public static float Float(FishParameter parameter, int column = 1)
    {
        var row = Rows<FishBaseConfig>.Get((int)parameter);
        return column switch
        {
            1 => CellParser.TryParse(row.Parameter1, out float number) ? number : 0,
            2 => row.Parameter2,
            3 => row.Parameter3,
            _ => row.Parameter4,
        };
    }

    public static int Int(FishParameter parameter, int column = 1) => (int)Float(parameter, column);

    public static string Text(FishParameter parameter) => Rows<FishBaseConfig>.Get((int)parameter).Parameter1;

    /// <summary>The price of skipping a wait by a row of a step's seconds and price; a begun step counts in full.</summary>
    public static long SkipCost(FishParameter parameter, long seconds)
    {
        var step = Math.Max(1, Int(parameter));
        return seconds < 1 ? 0 : (seconds + step - 1) / step * Int(parameter, 2);
    }
}
