using static Game.Config.GameConstants;

namespace Game.Guides;

/// <summary>Holds the level while a step waits for a tap, also one that begins behind the step: as soon as its hero has arrived.</summary>
internal sealed class LevelHold
{
    private readonly LevelPause _pause = new();
    private bool _isUnderWay;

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
        MSG_EPISODE_UPDATE.Listen(scope, (_, _) => _isUnderWay = false);
        MSG_LEVEL_STAGE_UPDATE.Listen(scope, (_, stage) =>
        {
            _isUnderWay |= stage == LEVEL_ARE_STAGE_COMMENCES;
            Apply();
        });
    }

    private void Apply() => _pause.Ask(IsWanted && _isUnderWay);
}
