public sealed class UIMonsterStompGameMainUIModel(MonsterStompServiceLogic logic) : UIModel
{
    public MonsterStompServiceLogic Logic { get; } = logic;
}
