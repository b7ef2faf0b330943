namespace Game.Rewards;

/// <summary>What becomes of a special product when it is granted.</summary>
public enum SpecialProductsType
{
    DroppedBag = 1,
    SpecialBuff = 2,

    /// <summary>A buff that also pays a daily gift.</summary>
    SpecialBuffWithDropID = 3,
    MultiDroppedBag = 4,
    MultiDropPool = 5,
}
