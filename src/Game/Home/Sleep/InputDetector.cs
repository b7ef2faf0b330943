/*
 * Measures on each frame how long the player has been idle and posts MSG_SYSTEM_SLEEP with true
 * once the limit is passed. TryStart begins the watch, on call or when the system unlocks or its
 * setting is switched on; Stop ends it. _isNotified holds the message to one for each idle
 * stretch.
 */
namespace Game.Home;

/// <summary>
/// Asks for the power-saving screen once the player has left the game alone for a while, if that is unlocked and switched on.
/// </summary>
public sealed class InputDetector : SingletonObject<InputDetector>, IChangeUser
{
    private const int IdleSecondsConfig = 43;

    private double _lastInputTime;
    private float _notifyDuration;
    private bool _isNotified;
    private bool _running;

    [GameStep(GamePhase.Start, 11)]
    public void Init()
    {
        MSG_SYSTEM_OPEN.Listen(SingletonManager.GameScope, OnSystemOpen);
        MSG_SETTING_CHANGED.Listen(SingletonManager.GameScope, OnSettingOpen);
    }

    public void TryStart()
    {
        var switchedOn = SettingProxy.GetInstance().GetSettingValue_bool(GameConstants.SETTING_TYPE_POWER_SAVING_MODEL);
        // A call during a running watch changes nothing, so it cannot put off the message.
        if (_running || !switchedOn || !SystemManagement.IsSystemOpen(SystemIds.PowerSaving))
        {
            return;
        }

        _notifyDuration = BaseConfig.Float(IdleSecondsConfig, 1);
        _running = true;
        // Without a fresh start the time before the watch would count, and the message could come
        // on the next frame.
        NoteInput();
    }

    public void Stop() => _running = false;

    [GameStep(GamePhase.Frame, 6)]
    public void Update()
    {
        // A pointer held still counts as input, so a long press does not lead to sleep.
        if (Input.AnyActivity || Input.IsPointerDown)
        {
            NoteInput();
        }

        // With a limit of 60 and the last input at 100, the message goes out on the first frame
        // after 160.
        if (_running && !_isNotified && Time.Now - _lastInputTime > _notifyDuration)
        {
            _isNotified = true;
            MSG_SYSTEM_SLEEP.Post(true);
        }
    }

    public void ChangeUser() => Stop();

    private void NoteInput() => (_lastInputTime, _isNotified) = (Time.Now, false);

    private void OnSystemOpen(string systemId, long timestamp)
    {
        if (systemId == SystemIds.PowerSaving)
        {
            TryStart();
        }
    }

    private void OnSettingOpen(int id, bool on)
    {
        if (id != GameConstants.SETTING_TYPE_POWER_SAVING_MODEL)
        {
            return;
        }

        // Stopping first lets TryStart past its check for a running watch, so the limit is read
        // again and the idle time starts from zero.
        Stop();
        if (on)
        {
            TryStart();
        }
    }
}
