namespace Game.Events.Stomp;

/// <summary>The shots left in the spike tower.</summary>
public sealed class MonsterStompUIWorldTower : Widget
{
    private MonsterStompUIWorldTowerComponents Parts => field ??= MonsterStompUIWorldTowerComponents.Bind(this);

    public void SetAmmunition(int count) => Parts.Shots.Value = count;
}
