namespace Game.Rewards;

/// <summary>How a quality looks: one row of "quality".</summary>
public sealed class PropQualityTableData(TableDatas.RowHandle row)
{
    public const string FrameAltas = "Common";

    public int id { get; } = row.IntID;

    public string nameKey { get; } = row.Text("QualityName");

    /// <summary>Hex digits without "#".</summary>
    public string textColor { get; } = row.Text("TextColor");

    public string frameName { get; } = row.Text("QualityBox");

    public string frameName2 { get; } = row.Text("QualityBox2");

    public string effect01 { get; } = row.Text("Effect01");

    public string effect02 { get; } = row.Text("Effect02");

    public string ringQualityIcon { get; } = row.Text("RingQuality");

    public string ringHalo { get; } = row.Text("RingHalo");

    public string gradeIcon { get; } = row.Text("QualityText");

    /// <summary>The quality's name in its colour, as rich text.</summary>
    public string ColoredName => Colour(Localization.Format(nameKey));

    /// <summary>A text in the quality's colour, as rich text.</summary>
    public string Colour(string text) => $"<color=#{textColor}>{text}</color>";
}
