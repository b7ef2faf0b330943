namespace Game.Modes.Urban;

/// <summary>A postcard of a chapter: its land, and its landmark among the clouds.</summary>
public sealed class UrbanChapterPicture : Widget
{
    private UrbanChapterPictureComponents Parts => field ??= UrbanChapterPictureComponents.Bind(this);

    public void Show(UrbanChapterItem chapter) => Show(chapter, $"land{chapter.Land}-2-mid");

    public void Show(UrbanChapterItem chapter, string town)
    {
        Parts.Sky.Show($"land{chapter.Land}-0-sky");
        Parts.Town.Show(town);
        Parts.Road.Show($"land{chapter.Land}-4-road");
        Parts.Tree.Show($"urban-{chapter.WarMapRes}-tree");
        Parts.Landmark.Show(chapter.LevelImage);
    }
}
