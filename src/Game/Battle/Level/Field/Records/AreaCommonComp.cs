namespace Game.Battle;

/// <summary>The settings of an area.</summary>
public sealed class AreaCommonComp : FieldRecord
{
    public AreaTypeEnum type { get; set; }

    public bool isTimeLimit { get; set; }

    /// <summary>Seconds.</summary>
    public float limitTime { get; set; }
}
