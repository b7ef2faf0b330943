namespace Game.Events.Sprint;

/// <summary>A sprint's picture: its runner on the track, with its name and emblem and up to two lines of text.</summary>
public sealed class SprintBanner : Widget
{
    private SprintBannerComponents Parts => field ??= SprintBannerComponents.Bind(this);

    public static string Line(string key, string value) => $"{Localization.Format(key)}: <color=#FFD225>{value}</color>";

    public void Show(ActivityTimeData run, string firstLine, string secondLine)
    {
        Parts.Sky.Color = Theme.ColorOf(run.Row.Sky);
        Parts.Sky.BottomColor = Theme.ColorOf(run.Row.Sky + "-light");
        Parts.Track.Show(run.Row.BG);
        Parts.Runner.Figure = run.Row.Runner;
        Parts.Emblem.Show(run.Row.Emblem);
        Parts.Title.Key = run.Row.NameKey;
        (Parts.First.Text, Parts.First.Active) = (firstLine, firstLine != "");
        (Parts.Second.Text, Parts.Second.Active) = (secondLine, secondLine != "");
    }
}
