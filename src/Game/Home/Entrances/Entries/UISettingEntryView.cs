/*
 * Leads from the menu to the settings and carries a red point from their unlocking until a tap or
 * the close of the bar.
 */
namespace Game.Home;

/// <summary>The menu's way to the settings. When they unlock it shows a red point, once on each device.</summary>
public sealed class UISettingEntryView : EntranceEntry
{
    private bool _isNew;

    protected override bool HasRedpoint => _isNew;

    protected override void OnCreate()
    {
        // Settings that are already open at creation get no listener and so no red point.
        if (!SystemManagement.IsSystemOpen(SystemIds.Settings))
        {
            SystemManagement.WhenOpen(SystemIds.Settings, Scope, OnSettingsUnlocked);
        }
    }

    protected override void OnOpen() => OpenScope.Defer(() => _isNew = false);

    protected override void OnTap()
    {
        _isNew = false;
        if (!UIManager.GetInstance().PanelIsOpen(View))
        {
            UIManagerExtension.CloseAllViewsWithoutDefaultMainViews();
            OpenView();
        }
    }

    private void OnSettingsUnlocked()
    {
        var player = Player.GetInstance();
        // Read before the next line sets it: a stored 1 keeps the red point dark.
        _isNew = player.alreadyDispalydRedpoint_Setting != 1;
        player.alreadyDispalydRedpoint_Setting = 1;
        Refresh();
    }
}
