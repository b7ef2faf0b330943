namespace Game.Players;

/// <summary>One row of "title"; <paramref name="index"/> is its rank from the lowest.</summary>
public sealed class TitleTableData(TableDatas.RowHandle row, int index, bool isLastOne)
{
    public int index { get; } = index;

    public bool isLastOne { get; } = isLastOne;

    public int id { get; } = row.IntID;

    /// <summary>The fighting capacity to surpass.</summary>
    public OperationData fcv { get; } = Threshold(row);

    public string nameKey { get; } = row.Text("TitleNameKey");

    public string color { get; } = row.Text("TitleNameColor");

    public string icon { get; } = row.Text("TitleIcon");

    public string titleBG { get; } = row.Text("TitleBG");

    /// <summary>The scale of the main role's figure.</summary>
    public float roleSize { get; } = row.Float("RoleSize");

    public int DropID { get; } = row.Int("DropID");

    /// <summary>The title's name in its colour, as rich text.</summary>
    public string ColoredName => $"<color=#{color}>{Localization.Format(nameKey)}</color>";

    public static OperationData Threshold(TableDatas.RowHandle row) =>
        OperationData.Create(row.Float("Power_Base"), row.Int("Power_Power"));
}
