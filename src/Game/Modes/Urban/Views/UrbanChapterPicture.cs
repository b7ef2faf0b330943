namespace Game.Modes.Urban;

/// <summary>A postcard of a chapter: its landmark among the clouds, before the houses of its land.</summary>
public sealed class UrbanChapterPicture : Widget
{
    private UrbanChapterPictureComponents Parts => field ??= UrbanChapterPictureComponents.Bind(this);

    /// <param name="town">What stands on the horizon; the land's own skyline unless given.</param>
    public void Show(UrbanChapterItem chapter, string? town = null)
    {
        var land = Rows<LandLook>.Get(chapter.Land);
        var neighbours = land.Neighbours.Where(house => house != chapter.LevelImage).ToArray();
        Parts.Sky.Show($"{land.Layers}-0-sky");
        Parts.Town.Show(town ?? $"{land.Layers}-1-far");
        Parts.Road.Show($"{land.Layers}-4-road");
        Parts.Neighbours.Show(neighbours, (house, sprite) => house.Root.Show(sprite));
        Parts.Haze.Color = land.HazeColor.WithAlpha(0.45f);
        Parts.Tree.Show($"urban-{chapter.WarMapRes}-tree");
        Parts.Landmark.Show(chapter.LevelImage);
    }
}
