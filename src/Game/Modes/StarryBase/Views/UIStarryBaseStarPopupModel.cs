namespace Game.Modes.StarryBase;

/// <summary>An occupation of the player's, as their entry showed it.</summary>
public sealed class UIStarryBaseStarPopupModel(StarryBasePlayerInfoModel entry) : UIModel
{
    public StarryBasePlayerInfoModel playerInfoModel { get; } = entry;

    /// <summary>Ends an occupation that still runs, if the player agrees; null for one that is over.</summary>
    public Action? OnEnd { get; init; }
}
