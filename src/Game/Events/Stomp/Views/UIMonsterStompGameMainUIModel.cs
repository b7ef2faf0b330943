namespace Game.Events.Stomp;

public sealed class UIMonsterStompGameMainUIModel(MonsterStompServiceLogic logic) : UIModel
{
    public MonsterStompServiceLogic Logic { get; } = logic;
}
