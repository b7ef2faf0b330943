namespace Game.Home;

/// <summary>The menu's way to the power-saving screen.</summary>
public sealed class UISleepModeView : EntranceEntry
{
    protected override void OnTap() => MSG_SYSTEM_SLEEP.Post(true);
}
