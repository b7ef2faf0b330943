using static Game.Config.GameConstants;

namespace Game.Tests;

/// <summary>A booted game, with the few moves that decide a fight at once.</summary>
public abstract class LevelTest(DateTimeOffset? now = null) : PlayTest(now)
{
    protected const int First = 10101;

    protected static LevelHelper Helper => LevelHelper.GetInstance();

    protected static RoleSprite Hero => GameServer.GetInstance().SlimeProtagonist!.CurRoleSprite!;

    protected static ISpriteHelper Units => GameServer.GetInstance().SpriteHelper!;

    internal static void FellDefenders()
    {
        foreach (var id in Units.GetSpriteIDs(SPRITE_TYPE_CAMP_ENEMY))
        {
            Units.GetSprite(id)?.Dying();
        }
    }

    /// <summary>Puts the main line on a level as if the player had come this far.</summary>
    protected void StandOn(int levelID, int mode = LEVEL_MODEL_SEQUENCE)
    {
        LevelData.GetInstance().AdvanceTo(levelID);
        LevelData.GetInstance().CurrentEpisodeMode = mode;
        MSG_LEVEL_GOTO_EPISODE_SEQUENTIAL.Post(levelID, ChooseRoleProxy.GetInstance().GetRoleIds());
        Game.Host.Step(2);
    }

    /// <summary>Fells every defender as it comes, until the condition holds.</summary>
    protected void WinUntil(Func<bool> condition, string what) => Game.Until(
        () =>
        {
            if (condition())
            {
                return true;
            }

            FellDefenders();
            return false;
        },
        what);

    /// <summary>Wins up to the area with that index and returns when its first defender is there.</summary>
    protected void FightIn(int areaIndex)
    {
        WinUntil(() => Helper.AreaData?.index == areaIndex, $"area {areaIndex}");
        Game.Until(() => Units.GetMonsters().Any(unit => !unit.IsDying && unit.SpriteType != SPRITE_TYPE_BIOLOGY_CIVILIAN
            && unit.Begin != unit.End), "a defender");
    }

    /// <summary>Does something and plays on, winning or idle, until the next level has begun.</summary>
    protected void UntilNextLevel(Action? first = null, bool winning = false)
    {
        using var scope = new Scope();
        var hasBegun = false;
        MSG_EPISODE_UPDATE.Listen(scope, (_, stage) => hasBegun |= stage == 0);
        first?.Invoke();
        if (winning)
        {
            WinUntil(() => hasBegun, "the next level");
        }

        Game.Until(() => hasBegun, "the next level");
        Game.Host.Step(2);
    }

    protected static void MakeHeroSafe() => SystemsManager.GetInstance().buff.AddBuff("1&102&225", 1e20f, 3600);

    protected static void FellHero() => Hero.Hp = -1f;

    protected static List<T> Record<T>(Action<Scope, Action<T>> listen)
    {
        var heard = new List<T>();
        listen(SingletonManager.GameScope, heard.Add);
        return heard;
    }
}
