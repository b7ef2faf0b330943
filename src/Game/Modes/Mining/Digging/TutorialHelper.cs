namespace Game.Modes.Mining;

using Cell = (int X, int Y);

public static class TutorialHelper
{
    /// <summary>The first of the cells shown to a new player that still holds soil.</summary>
    public static Cell? ShowTutorial(MiningTilemaps tilemaps)
    {
        var store = MiningRegionProxy.GetInstance();
        var cells = MiningZone.TutorialCells;
        for (; store.Data.TutorialIndex < cells.Length; store.ChangeTutorialIndex(store.Data.TutorialIndex + 1))
        {
            if (!tilemaps.soil.IsEmpty(cells[store.Data.TutorialIndex]))
            {
                return cells[store.Data.TutorialIndex];
            }
        }

        return null;
    }
}
