public sealed class UIResearchingDoneModel(int tableID) : UIModel
{
    public int TableID { get; } = tableID;
}
