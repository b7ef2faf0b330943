using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>Brings the team and the camera into an area, along its marks.</summary>
public sealed class AreaEntrance(Area area, int levelType, int episodeMode, SpriteManager sprites)
{
    private const string WindEffect = "ef_srteet_feng01";
    private const string TakeOverEffect = "ef_tibujuese_liang";
    private const float CutSeconds = 0.4f;

    private readonly LocationComp? _birth = area.FindMark(LocationCompType.主角的出生点);
    private readonly LocationComp? _start = area.FindMark(LocationCompType.主角在每一关的起始点);
    private EffectEntity? _wind;

    private static BaseSlimeProtagonist Team => GameServer.GetInstance().SlimeProtagonist!;

    /// <summary>Whether the camera jumps to this area, so that whoever waits in it appears before the player's eyes.</summary>
    public bool IsSudden => BeginsLap(area, episodeMode);

    private bool StandStill => _start?.standStill ?? false;

    /// <summary>A loop starts over without a walk, so that it looks like one long street.</summary>
    public static long WalkMilliseconds(Area area, int episodeMode) => BeginsLap(area, episodeMode) ? 0 : LEVEL_ARE_PREPARE_TIME;

    /// <summary>Gives a boss the whole team afresh, and replaces a role that fell while winning.</summary>
    public void ReadyTeam()
    {
        if (Team.CurRoleSprite is not { } role)
        {
            return;
        }

        var startsOver = area.type == AreaTypeEnum.Boss && Team is SequentialSlimeProtagonist;
        if (startsOver || role.IsDying)
        {
            Replace(role, startsOver);
        }
    }

    public void WalkIn()
    {
        if (_birth != null)
        {
            if (Team.CurRoleSprite == null)
            {
                Team.ResetSpawn();
                Team.CreateSpriteEntity(sprites, skillReset: true);
            }

            Team.CurRoleSprite?.SpriteTransform.Position = _birth.Node.WorldPosition;
        }

        if (_start != null && Team.CurRoleSprite is { } role)
        {
            var milliseconds = WalkMilliseconds(area, episodeMode);
            role.OnAppear(_start.Node.WorldPosition, milliseconds, StandStill);
            MoveCamera(glide: milliseconds > 0 && area.type != AreaTypeEnum.Boss);
        }

        LevelPreparationPhaseHelper.PhaseOf(levelType).Execute(area, episodeMode);
    }

    /// <summary>Puts the next role where the last one fell.</summary>
    public void TakeOver(Vector2 place)
    {
        Team.CreateSpriteEntity(sprites, skillReset: false);
        if (Team.CurRoleSprite is { } role)
        {
            role.SpriteTransform.Position = place;
            role.OnAppear(place, 0, StandStill);
            role.OnBattleBegin();
        }

        EffectManager.GetInstance().AddToWorld(TakeOverEffect, place);
    }

    public void Release() => StopWind();

    private static bool BeginsLap(Area area, int episodeMode) => area.index == 0 && episodeMode == LEVEL_MODEL_LOOP;

    private void Replace(RoleSprite role, bool startsOver)
    {
        sprites.RemoveSprite(role.SpriteID);
        if (startsOver)
        {
            Team.ResetSpawn();
        }

        Team.CreateSpriteEntity(sprites, skillReset: true);

        // In view, from where it walks to its mark along with the camera.
        var x = CameraControl.GetInstance().StreetView.Center.X - area.Middle;
        Team.CurRoleSprite?.SpriteTransform.Position = (area.roleStartPositions?[0] ?? Vector2.Zero) + new Vector2(x, 0);
    }

    private void MoveCamera(bool glide)
    {
        var camera = CameraControl.GetInstance();
        var focus = new Vector2(area.Middle, 0);
        if (!glide)
        {
            camera.LookAt(focus);
            if (!IsSudden && !camera.IsVeiled)
            {
                // Or all that stood in the last block would be gone from one frame to the next.
                camera.SplashScreen(CutSeconds);
            }

            return;
        }

        if (area.FindMark(LocationCompType.当前大关起始摄影机的位置) is { } from)
        {
            camera.LookAt(from.Node.WorldPosition);
        }

        StopWind();
        _wind = EffectManager.GetInstance().AddToTarget(WindEffect, Vector2.Zero, GameCamera.GetInstance().Node);
        camera.LookAtSmooth(focus, LEVEL_FOCUS_TARGET_TIME, StopWind);
    }

    private void StopWind()
    {
        EffectManager.GetInstance().RemoveFromTarget(_wind);
        _wind = null;
    }
}
