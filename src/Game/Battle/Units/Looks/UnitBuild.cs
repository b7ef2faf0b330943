namespace Game.Battle;

/// <summary>The kind of body a look has, which decides how it takes a blow and how it leaves the street.</summary>
public enum UnitBuild
{
    /// <summary>Hardly flinches; its steps raise dust.</summary>
    Giant = 1,
    Small = 2,

    /// <summary>Is thrown in an arc when beaten.</summary>
    Soldier = 3,
    Vehicle = 4,

    /// <summary>Casts no shadow, and comes down when beaten.</summary>
    Flyer = 5,
}
