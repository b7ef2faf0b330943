public sealed class UIPrivilegeEntryView : EntranceEntry
{
    protected override bool HasRedpoint => Privileges.ShowRed();

    protected override string? Caption => Localization.Format("VIP功能key2", Privileges.Level);

    private static PrivilegeSystem Privileges => SystemsManager.GetInstance().PrivilegeSystem;

    protected override void OnCreate() => MSG_PRIVILEGE_LEVELUP.Listen(Scope, Refresh);
}
