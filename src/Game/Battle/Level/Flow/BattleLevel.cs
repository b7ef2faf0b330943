/*
 * Answers units' questions about the running level by asking the team, area, camera and map at the
 * moment of the call. Only the level's row and the map are fixed at construction, so a change of
 * role or area shows at once. Without a team or an area, members fall back to null, zero or false.
 */
namespace Game.Battle;

/// <summary>The running level as its units see it.</summary>
public sealed class BattleLevel(LevelTableData level, IMap map) : IBattleLevel
{
    /// <summary>
    /// A released sprite counts as no role, so callers need only test for null.
    /// </summary>
    public RoleSprite? Role => Team?.CurRoleSprite is { IsReleased: false } role ? role : null;

    public int EpisodeID => level.levelID;

    public int LevelType => level.levelType;

    public int AreaIndex => Area?.index ?? 0;

    public float AreaMiddle => Area?.Middle ?? 0;

    public bool IsBossArea => Area?.type == AreaTypeEnum.Boss;

    /// <summary>
    /// Null for any team that is not sequential.
    /// </summary>
    public int? TeamQueueIndex => (Team as SequentialSlimeProtagonist)?.GetIndex();

    public Rect View => CameraControl.GetInstance().StreetView;

    public Color FigureTint => map.FigureTint;

    private static BaseSlimeProtagonist? Team => GameServer.GetInstance().SlimeProtagonist;

    private static Area? Area => LevelHelper.GetInstance().AreaData;

    public void ExtendSkillCD(SkillManager skills) => (Team as SequentialSlimeProtagonist)?.ExtendSkillCD(skills);

    public IBuilding? GetBuilding(int tableId) => map.GetBuilding(tableId);

    public Node? GetCameraDummy(string name) => CameraControl.GetInstance().GetCameraDummy(name);

    public Vector2 GetCameraDummyPos(string name, bool mirror) => CameraControl.GetInstance().GetCameraDummyPos(name, mirror);

    public void Shake(float duration, float strength) => CameraControl.GetInstance().Shake(duration, strength);
}
