namespace Game.Social;

/// <summary>One piece of news to be shown.</summary>
/// <param name="msgID">The server's number of it; 0 for the player's own, made on this device.</param>
public sealed record BroadcastNewsData(BroadcaseNewsDataTables Row, string param, ServerRank playerInfo, int msgID = 0)
{
    public bool isMi => msgID == 0;

    /// <summary>A new level's own news shows the badge of that level, which the server may not know yet.</summary>
    public int VipLevel => Math.Max(playerInfo.VipLevel, Row.Type == NewsType.VipLevel ? Subject : 0);

    private int Subject => int.TryParse(param.Split('_')[0], out var id) ? id : 0;

    private string Detail => NickName.Literal(param.Split('_')[^1]);

    public string GetStr() => Localization.Format(Row.Text, Row.Type switch
    {
        NewsType.StarryTier => [Cell("starryrankchange", "Localization")],
        NewsType.RoulettePrize => [Localization.Format("怪兽践踏小游戏tit"), PrizeName()],
        NewsType.WorldMap => [Cell("worldmap", "ShowTitle")],
        NewsType.Prop => [Cell("item", "NameKey")],
        NewsType.EventRecharge => [Cell("purchase_event_addUpRechange", "Rechange_num")],
        NewsType.ThemeRank => [Cell("activity_theme_open", "EntranceName"), Detail],
        NewsType.Role => [Cell("lead", "LeadNamekey")],
        NewsType.RoleStar => [Cell("lead", "LeadNamekey"), Detail],
        NewsType.CollectionStar => [Cell("collection_group", "ConstellationKey"), Detail],
        NewsType.CommonItem => [Cell("common_item", "NameKey")],
        NewsType.VipLevel => [Detail],
        NewsType.ShopPackage => [NickName.Literal(Localization.Format(param))],
        _ => Array.Empty<object>(),
    });

    private string Cell(string table, string column) =>
        TableDatas.TryGetRow(table, Subject, out var row) ? Localization.Format(row.Text(column)) : "";

    private string PrizeName() =>
        !TableDatas.TryGetRow("purchase_event_Spin", Subject, out var row) ? ""
            : DropSystem.GetInstance().GetDropResult(row.Int("Reward")).Items is [var prize] ? UICommonTools.GetItemName(prize)
            : row.Text("Reward");
}
