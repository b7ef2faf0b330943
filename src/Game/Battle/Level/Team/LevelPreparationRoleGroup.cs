namespace Game.Battle;

/// <summary>Lines up copies of the roles that wait behind the fighting one.</summary>
public sealed class LevelPreparationRoleGroup : ILevelPreparationPhase
{
    // At full size those who wait would hide the one who fights, and each other.
    private const float WaitingScale = 0.34f;

    public void Execute(Area area, int currentEpisodeMode)
    {
        var server = GameServer.GetInstance();
        if (area is not { roleBirthPositions: { } births, roleStartPositions: { } starts }
            || AssaultDungeonRenderSpriteLogicHelper.GetInstance().GetMultiRoleBattleProxy() is not { } team
            || team.GetFirstLivingRoleIndex() is not (>= 0 and var first))
        {
            return;
        }

        for (var i = first + 1; i < Math.Min(team.GetRoleCount(), starts.Length); i++)
        {
            var mirage = AssaultDungeonRenderSpriteLogicHelper.MirageOf(team.GetRoleID(i));
            if (server.SpriteHelper?.GenerateSprite(mirage) is CopyRoleSprite copy)
            {
                copy.SpriteTransform.Position = births[i];
                copy.OnAppear(starts[i], GameConstants.LEVEL_ARE_PREPARE_TIME);
                copy.SetColliderActive(false);
                copy.go.SetScale(WaitingScale);
            }
        }

        if (server.SlimeProtagonist?.CurRoleSprite is { } role)
        {
            AssaultDungeonRenderSpriteLogicHelper.OnCraeteRole(role, team.GetRoleID(first));
        }
    }
}
