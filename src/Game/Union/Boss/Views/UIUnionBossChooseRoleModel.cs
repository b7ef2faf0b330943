namespace Game.Union;

/// <summary>The boss to choose a team against, and who gets that team in its fighting order.</summary>
public sealed class UIUnionBossChooseRoleModel(UnionBossInfoTable boss, Action<List<int>> onSelectedDone) : UIModel
{
    public UnionBossInfoTable Boss { get; } = boss;

    public Action<List<int>> OnSelectedDoneCB { get; } = onSelectedDone;
}
