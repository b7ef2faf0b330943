namespace Game.Battle;

/// <summary>Stands in for a waiting member of the team where several roles are on the field.</summary>
public sealed class CopyRoleSprite(int sprID, SpriteRow row) : TeamSprite(sprID, row)
{
    /// <summary>A copy's row has the id of its role's row plus this.</summary>
    public const int IdOffset = 1000;

    protected override int[] SkillIds => Rows<SpriteRow>.Find(TableId - IdOffset)?.SkillIds ?? [];

    public void OnAppear(Vector2 position, long millisecondsTime) => WalkTo(position, millisecondsTime);

    public override void OnBattleBegin() => Preparing.OnBattleBegan();
}
