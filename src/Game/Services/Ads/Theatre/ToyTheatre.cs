/*
 * Imitates the life of a rewarded video with one film slot shared by all unit ids. LoadRewardedAd
 * starts a routine that waits, picks a film and tells the listener; ShowRewardedAd empties the
 * slot and opens a UIToyTheatreView, whose callbacks become listener events. After each show a new
 * load must be asked for.
 */
using System.Collections;

namespace Game.Services;

/// <summary>
/// Stands in for an ads-mediation service. It advertises nothing: it plays short films of the game's own figures, never one twice running,
/// and earns nobody any money.
/// </summary>
public sealed class ToyTheatre : IAdMediation
{
    private const float LoadSeconds = 1.2f;

    private static readonly string[] Films =
        ["FilmBakery", "FilmLatecomer", "FilmSneeze", "FilmStar", "FilmDance", "FilmBalloon"];

    private IRewardedAdListener? _listener;
    private string? _loadedFilm;
    private string? _lastFilm;
    private bool _isLoading;

    public bool HasUserConsent { get; set; }

    public bool IsAgeRestrictedUser { get; set; }

    public bool DoNotSell { get; set; }

    /// <summary>
    /// Calls back before it returns, so the caller must be ready for that when it calls.
    /// </summary>
    public void Initialize(string sdkKey, string userId, bool isVerbose, Action initialized) => initialized();

    public void Register(IRewardedAdListener listener) => _listener = listener;

    public void SetBid(string unitId, AdBid bid)
    {
    }

    public void LoadRewardedAd(string unitId)
    {
        // A request while a film is loaded or loading is dropped, and brings no further loaded
        // event.
        if (_loadedFilm == null && !_isLoading)
        {
            Routine.Start(Load(unitId));
        }
    }

    public bool IsRewardedAdReady(string unitId) => _loadedFilm != null;

    public void ShowRewardedAd(string unitId)
    {
        // An empty slot is answered with a failure event alone; no view opens.
        if (_loadedFilm is not { } film)
        {
            _listener?.OnRewardedAdFailedToDisplay(unitId, new AdError(1, "No film is loaded."), Describe(unitId, ""));
            return;
        }

        (_lastFilm, _loadedFilm) = (film, null);
        var ad = Describe(unitId, film);
        // Reward and leaving are separate events: a viewer who leaves early causes only
        // OnRewardedAdHidden.
        UIManager.GetInstance().Open<UIToyTheatreView>(new UIToyTheatreModel(film)
        {
            Watched = () => _listener?.OnRewardedAdReceivedReward(unitId, ad),
            Left = () => _listener?.OnRewardedAdHidden(unitId, ad),
        });
        _listener?.OnRewardedAdDisplayed(unitId, ad);
    }

    public void ShowMediationDebugger() => UICommonTools.ShowTips($"Loaded: {_loadedFilm ?? "nothing"}");

    private static AdInfo Describe(string unitId, string film) =>
        new(unitId) { NetworkName = nameof(ToyTheatre), CreativeIdentifier = film };

    private IEnumerator Load(string unitId)
    {
        _isLoading = true;
        yield return Wait.RealSeconds(LoadSeconds);
        _isLoading = false;
        // Before the first show _lastFilm is null and all six films can be drawn; afterwards five
        // remain.
        var others = Films.Where(film => film != _lastFilm).ToArray();
        _loadedFilm = others[Rng.Cosmetic.Next(others.Length)];
        _listener?.OnRewardedAdLoaded(unitId, Describe(unitId, _loadedFilm));
    }
}
