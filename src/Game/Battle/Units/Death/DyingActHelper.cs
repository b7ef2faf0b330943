namespace Game.Battle;

/// <summary>Adds the death animation that the tables name to a unit's show.</summary>
public static class DyingActHelper
{
    private const int BossDeathSpeedConfigID = 384;

    /// <summary>For monsters. A boss goes down in slow motion, and the answer is how long that takes; for all others it is 0.</summary>
    public static float TryCreateDyingAct(BaseSprite sprite, DyingData dyingData)
    {
        var clip = sprite.Row.DeadAction;
        if (sprite is not MonsterSprite monster || clip.Length == 0 || dyingData.LeavesTheGround)
        {
            return 0;
        }

        var seconds = sprite.graphic.GetDefeatDuration(clip);
        if (monster.IsBoss && BaseConfig.Float(BossDeathSpeedConfigID) is > 0 and var speed)
        {
            sprite.graphic.SetTime(speed);
            seconds /= speed;
        }

        dyingData.CreateAnimation(clip, seconds);
        return monster.IsBoss ? seconds : 0;
    }

    public static void TryCreateDyingActForLead(BaseSprite sprite, DyingData dyingData)
    {
        if (TableDatas.GetData("lead", sprite.TableId, "DeadAction") is { Length: > 0 } clip)
        {
            dyingData.CreateAnimation(clip, sprite.graphic.GetDefeatDuration(clip));
        }
    }
}
