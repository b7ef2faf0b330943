namespace Game.Modes.Manor;

/// <summary>A bonus that every building has from a level on.</summary>
[Table("manor_stagebonus")]
public sealed record ManorStageTableItem([Field("ID")] int LevelNumber, [Field("BonusType")] int Type, [Field("Addition")] float Value)
{
    public const int Type_Time = 1;
    public const int Type_Arrive = 2;

    public static float Reached(int type, int level) =>
        Rows<ManorStageTableItem>.All.Where(bonus => bonus.Type == type && bonus.LevelNumber <= level).Sum(bonus => bonus.Value);
}
