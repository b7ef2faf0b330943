namespace Game.Meta;

/// <summary>What is offered for a missing currency, from its row of "guide_window"; one without a row is named and explained.</summary>
public sealed class UILackModel : UIModel
{
    public const string TableName = "guide_window";

    public UILackModel(int lackTableId, Action? closeCallBack = null)
    {
        (currencyID, m_closeCallBack, ignorePopupQueue) = (lackTableId, closeCallBack, true);
        if (TableDatas.TryGetRow(TableName, lackTableId, out var row))
        {
            var pieces = row.Text("JumpIDs").Split(CellParser.ListDelimiter, StringSplitOptions.RemoveEmptyEntries);
            defeatTipsIDList = [.. pieces.Select(piece => UIHelper.ParseInt(piece)).Order()];
            (title, Icon, shelfId) = (row.Text("InsufficientKey"), row.Text("Resource"), row.Int("Shelves"));
        }
    }

    public int currencyID { get; }
    public IReadOnlyList<int> defeatTipsIDList { get; } = [];
    public string title { get; } = "";
    public string Icon { get; } = "";
    public int shelfId { get; }
    public bool IsShort { get; init; } = true;

    /// <summary>Whether the player is in the middle of a game, so that no way may lead out of it.</summary>
    public bool StaysHere { get; init; }

    public Action? m_closeCallBack { get; }

    public IEnumerable<DefeatAdvice> Ways => defeatTipsIDList.Select(Rows<DefeatAdvice>.Find).OfType<DefeatAdvice>()
        .Where(way => !StaysHere || !way.EnableJump2OtherSystem);
}
