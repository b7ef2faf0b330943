namespace Game.Battle;

/// <summary>Who asks for a speed. Of those that ask, the one listed last decides.</summary>
public enum SpeedSource
{
    AdvertiseDouble = 1,
    VIPDouble = 2,
    Annihilation = 4,
    Effect = 8,
}
