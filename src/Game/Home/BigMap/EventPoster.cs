namespace Game.Home;

/// <summary>Announces that the event of a banner on the big map is on, in that banner's look.</summary>
public sealed class EventPoster : Column
{
    public Button Go => Parts.Go;

    private EventPosterComponents Parts => field ??= EventPosterComponents.Bind(this);

    public void Show(string entryName, string textKey)
    {
        var row = Rows<BigMapRow>.Get(entryName);
        Parts.Street.Show(row.Land);
        Parts.Scene.Show(row.Scene);
        Parts.Host.Figure = row.Figure;
        Parts.Words.Key = textKey;
        Parts.Scene.PopIn(from: 0.3f, delay: 0.15f);
    }
}
