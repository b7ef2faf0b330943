namespace Game.Events.Holy;

/// <param name="selectedID">The spirit that is chosen at first; 0 for none.</param>
public sealed class UIHolyWishSelectModel(int selectedID) : UIModel
{
    public int SelectedID => selectedID;
}
