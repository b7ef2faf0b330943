namespace Game.Modes.Urban;

/// <summary>The number under which a cell is saved: the column in the high half, the row in the low half.</summary>
public static class CityWarUtils
{
    public static int ConvertVector2IntToInt(HexCell cell)
    {
        var packed = new HexCell(Math.Clamp(cell.X, short.MinValue, short.MaxValue), Math.Clamp(cell.Y, short.MinValue, short.MaxValue));
        if (packed != cell)
        {
            DebugLog.Error($"ConvertVector2IntToInt: coord out of range: ({cell.X}, {cell.Y})");
        }

        return packed.X << 16 | (packed.Y & 0xFFFF);
    }

    public static HexCell ConvertIntToVector2Int(int key) => new(key >> 16, (short)key);
}
