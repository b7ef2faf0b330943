namespace Game.Growth;

/// <param name="book">The castle's own research unless it says otherwise.</param>
public sealed class UIResearchingDoneModel(int tableID, StudyBook? book = null) : UIModel
{
    public int TableID { get; } = tableID;

    public StudyBook Book { get; } = book ?? ResearchBook.Instance;
}
