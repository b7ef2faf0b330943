namespace Game.Rewards;

/// <summary>Tells the prop store whether more of the same batch follows, so that it recomputes its bonuses only once.</summary>
public enum DropFlag
{
    Default = 0,
    DropPropsList_Common = 1,
    DropPropsList_END = 2,
}
