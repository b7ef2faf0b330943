namespace Game.Replay.Pvp;

public sealed class BulletData(TableDatas.RowHandle row) : ISkillSubData
{
    /// <summary>Only for a bullet without a speed; any other lives as long as it flies.</summary>
    public float lifeTime { get; } = row.Float("Param0");

    public string templateName { get; } = row.Text("Param6");
    public float moveSpeed { get; } = row.Float("Param1");

    /// <summary>It turns along its path; any other only faces left or right.</summary>
    public bool isRegular { get; } = row.Int("Param3") == 1;

    public BulletType bulletType { get; } = (BulletType)row.Int("Param2");
}
