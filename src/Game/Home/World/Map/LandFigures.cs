namespace Game.Home;

public static class LandFigures
{
    /// <summary>Shows a house in the light of its land.</summary>
    public static void ShowHouse(this FigureView view, string figure, WorldMapTableData land)
    {
        view.Figure = figure;
        view.Color = Rows<LandLook>.Find(land.mainLandID)?.HouseTint ?? Color.White;
        view.Actor.KeepColors("lit-*");
    }
}
