namespace Game.Events.Fair;

/// <summary>The picture above a theme's pop-ups: its tent and a cheering hero.</summary>
public sealed class FairTent : Widget
{
    private FairTentComponents Parts => field ??= FairTentComponents.Bind(this);

    public void Show(ActivityThemeTableData_Open theme, int roleID)
    {
        Parts.Tent.Show(theme.entranceBG);
        Parts.Host.ShowRole(roleID);
    }
}
