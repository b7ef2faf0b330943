/*
 * Moves play through the areas of a level. Next and MoveToChallenge choose an index; MoveToALevel
 * leaves the current area, enters the chosen one and publishes its data in LevelHelper. An area
 * that cannot be released yet when it is left goes into _trash, and Update steps those before the
 * current one. _entered records the areas visited and only grows, and IsFinality reads it.
 */
namespace Game.Battle;

/// <summary>Holds the areas of a level in order and decides which one is played: the next, the boss, or the first again.</summary>
public sealed class LevelInstrument
{
    private const int None = -1;

    private readonly List<LevelEntity> _levels;
    private readonly HashSet<LevelEntity> _entered;

    // Areas that were left before they fell asleep; each is stepped alone until it has.
    private readonly Queue<LevelEntity> _trash = [];
    private readonly int _challengeIndex;
    private readonly int _teleportIndex;
    private readonly int _realLevelCount;
    private int _curIndex = None;

    public LevelInstrument(IEnumerable<LevelEntity> levels)
    {
        _levels = [.. levels];
        _challengeIndex = _levels.FindLastIndex(level => level.AreaData.type == AreaTypeEnum.Boss);
        _teleportIndex = _levels.FindLastIndex(level => level.AreaData.type == AreaTypeEnum.Teleport);
        // Teleport areas count as entered from the start, so IsFinality waits only for the others:
        // with three fights and one teleport the set grows from 1 to 4, the level count.
        _entered = [.. _levels.Where(level => level.AreaData.type == AreaTypeEnum.Teleport)];
        _realLevelCount = _levels.Count - _entered.Count;
    }

    public bool HasChallenge => _challengeIndex != None;

    public Area? ChallengeArea => GetEntity(_challengeIndex)?.AreaData;

    public LevelEntity? Current() => GetEntity(_curIndex);

    public LevelEntity? GetEntity(int index) => index >= 0 && index < _levels.Count ? _levels[index] : null;

    public int GetCountOfRealLevel() => _realLevelCount;

    /// <summary>Whether winning the current area wins the level.</summary>
    public bool IsFinality() =>
        Current() != null && (HasChallenge ? _entered.Contains(_levels[_challengeIndex]) : _entered.Count == _levels.Count);

    public void Next(int levelModel)
    {
        var index = _curIndex + 1;
        // Before the first move _curIndex is -1, and so is _teleportIndex in a level without a
        // teleport; the None check keeps that from passing for a loop.
        if (levelModel == GameConstants.LEVEL_MODEL_LOOP && _curIndex != None && _curIndex == _teleportIndex)
        {
            MSG_LEVEL_WILL_LOOP.Post();
            index = 0;
        }
        else if (levelModel == GameConstants.LEVEL_MODEL_SEQUENCE && index == _teleportIndex && HasChallenge)
        {
            // With fight, fight, teleport, boss, leaving index 1 gives 2, the teleport, so play
            // jumps to 3.
            index = _challengeIndex;
        }

        MoveToALevel(index);
    }

    public void MoveToChallenge() => MoveToALevel(_challengeIndex);

    public void Update()
    {
        if (!_trash.TryPeek(out var left))
        {
            Current()?.Update();
        }
        else if (left.CanBeRelease)
        {
            _trash.Dequeue();
        }
        else
        {
            left.Update();
        }
    }

    public void Release() => _levels.ForEach(level => level.Release());

    private void MoveToALevel(int index)
    {
        // An index outside the list, such as one past the last area or -1 for a missing boss,
        // leaves the current area running.
        if (GetEntity(index) is not { } next)
        {
            return;
        }

        if (Current() is { } current)
        {
            current.WillPass();
            if (!current.CanBeRelease)
            {
                _trash.Enqueue(current);
            }
        }

        _curIndex = index;
        _entered.Add(next);
        next.WillReset();
        LevelHelper.GetInstance().AreaData = next.AreaData;
    }
}
