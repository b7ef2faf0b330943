/*
 * Shows the VIP level on the entrance button and lights it through ShowRed. The caption is
 * formatted once and kept until a level-up, a language change, opening or unlocking clears it.
 */
namespace Game.Growth;

public sealed class UIPrivilegeEntryView : EntranceEntry
{
    /// <summary>
    /// Null means that the next read formats it again.
    /// </summary>
    private string? _caption;

    protected override bool HasRedpoint => Privileges.ShowRed();

    protected override string? Caption => _caption ??= Localization.Format("VIP功能key2", Privileges.Level);

    private static PrivilegeSystem Privileges => SystemsManager.GetInstance().PrivilegeSystem;

    protected override void OnCreate()
    {
        MSG_PRIVILEGE_LEVELUP.Listen(Scope, Rename);
        MSG_LOCALIZATION_LANGUAGE.Listen(Scope, Rename);
    }

    protected override void OnOpen() => _caption = null;

    protected override void OnUnlock() => _caption = null;

    private void Rename()
    {
        _caption = null;
        Refresh();
    }
}
