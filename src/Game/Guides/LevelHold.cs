using static Game.Config.GameConstants;

namespace Game.Guides;

/// <summary>Holds the level while a step waits for a tap, also one that begins behind the step: as soon as its hero has arrived.</summary>
internal sealed class LevelHold
{
    private bool _isUnderWay;
    private bool _isHeld;

    public bool IsWanted
    {
        get;
        set
        {
            field = value;
            Apply();
        }
    }

    public void Watch(Scope scope)
    {
        // A level begins unpaused, and takes the pauses asked of it to its end.
        MSG_EPISODE_UPDATE.Listen(scope, (_, _) => _isUnderWay = _isHeld = false);
        MSG_LEVEL_STAGE_UPDATE.Listen(scope, (_, stage) =>
        {
            _isUnderWay |= stage == LEVEL_ARE_STAGE_COMMENCES;
            Apply();
        });
    }

    private void Apply()
    {
        var holds = IsWanted && _isUnderWay;
        if (_isHeld != holds)
        {
            _isHeld = holds;
            MSG_EPISODE_PAUSE.Post(holds);
        }
    }
}
