namespace Game.Battle;

/// <summary>How a skill's bullets start, fly and hit.</summary>
public sealed class BulletData(TableDatas.RowHandle row) : ISkillSubData
{
    public float lifeTime { get; } = row.Float("Param0");
    public float moveSpeed { get; } = row.Float("Param1");
    public BulletType bulletType { get; } = (BulletType)row.Int("Param2");

    /// <summary>The bullet turns along its curve; otherwise it is only mirrored when it flies left.</summary>
    public bool isRegular { get; } = row.Int("Param3") == 1;

    /// <summary>In degrees: the way of a bullet without target, or where a falling one comes from.</summary>
    public float fireAngle { get; } = row.Float("Param4");

    public bool onlyTarget { get; } = row.Int("Param5") == 1;
    public string prefabName { get; } = row.Text("Param6");
    public string scriptName { get; } = row.Text("Param7");
    public string hoverDummy { get; } = row.Text("Param8");
    public StartPosType startPosType { get; } = (StartPosType)row.Int("Param9");
    public float radius { get; } = row.Float("Param10");

    /// <summary>The bullet flies on after a hit.</summary>
    public bool continuous { get; } = row.Int("Param11") == 1;

    public RandomPosition randomPosition { get; } = (RandomPosition)row.Int("Param12");

    public Vector2 randomSize { get; } = (RandomPosition)row.Int("Param12") switch
    {
        RandomPosition.BOX => row.Floats("Param13") is [var x, var y, ..]
            ? new Vector2(x, y)
            : throw new FormatException("Param13 needs two numbers for a box"),
        RandomPosition.CIRCLE => new Vector2(row.Float("Param13")),
        _ => Vector2.Zero,
    };

    public bool IsSmart => scriptName == "smart";
}
