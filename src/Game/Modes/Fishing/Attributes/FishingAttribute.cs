namespace Game.Modes.Fishing;

/// <summary>The attributes of the angler, which have nothing to do with those of the heroes.</summary>
public enum FishingAttribute
{
    BIG_FISH_RATE = 301,
    SPEED,
    LUCK,
    STRENGTH,
    FOCUS,
    PROFICIENT,
    FISHMAN,
    KEEN_EYE = 310,
    SMALL_FISH_HUNTER,
    MID_FISH_HUNTER,
    BIG_FISH_HUNTER,
    BIOLOGIST,
    BoatLimitCount,
    BoatSpeed,
    BoitShow,
    FISH_KING,
}
