namespace Game.Services;

/// <summary>Offers of one kind rest together after a reward.</summary>
public enum ADPlayType
{
    INCENTIVE_AD = 1,
    PLUG_AD = 2,
}
