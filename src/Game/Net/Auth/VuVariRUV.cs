using Newtonsoft.Json;
using Protocol.@enum;

namespace ZubrTool;

/// <summary>Signs the player in as a guest or with a platform, and remembers the last sign-in. It knows nothing of game accounts.</summary>
public sealed class VuVariRUV : CSingleton<VuVariRUV>
{
    public const string LAST_USER_INFO = "LastUserInfo";

    private readonly Dictionary<LoginType, ISignInProvider> _providers = [];
    private SDKUserInfo? _current;

    /// <summary>The identity that is being bound to the current account.</summary>
    public SDKUserInfo? BindSDkUserInfo { get; set; }

    /// <summary>Without a sign-in platform, nothing about signing in or linking is offered.</summary>
    public bool HasPlatforms => _providers.Count > 0;

    public void Register(ISignInProvider provider) => _providers[provider.Platform] = provider;

    public bool Supports(LoginType platform) => platform == LoginType.Guest || _providers.ContainsKey(platform);

    public void Init()
    {
        if (GameConstants.DEBUG_MODEL)
        {
            _providers.TryAdd(LoginType.Facebook, new DebugSignIn(LoginType.Facebook));
            _providers.TryAdd(LoginType.Google, new DebugSignIn(LoginType.Google));
        }

        LoadLocalUserInfo();
    }

    [GameStep(GamePhase.Frame, 2)]
    public void Update()
    {
        foreach (var provider in _providers.Values)
        {
            provider.Update();
        }
    }

    public void LoadLocalUserInfo()
    {
        try
        {
            _current = JsonConvert.DeserializeObject<SDKUserInfo>(Credentials.Instance.Get(LAST_USER_INFO) ?? "") ?? _current;
        }
        catch (JsonException)
        {
            Log.Warning("The remembered login cannot be read; the player has to choose a way in again.");
        }
    }

    public SDKUserInfo? GetSDKUserInfo() => _current;

    public void SetSDKUserInfo(SDKUserInfo? info, bool save)
    {
        _current = info;
        if (save)
        {
            SaveLastLoginUserInfo();
        }
    }

    public void SaveLastLoginUserInfo() =>
        Credentials.Instance.Set(LAST_USER_INFO, _current is null ? null : JsonConvert.SerializeObject(_current));

    /// <summary>Forgets the login on the device only; it stays current for this run.</summary>
    public void ClearLastLoginUserInfo() => Credentials.Instance.Set(LAST_USER_INFO, null);

    /// <summary>Forgets the current login if it is of this platform, so that a failed binding never costs a guest theirs.</summary>
    public void ForgetLoginOf(LoginType platform)
    {
        if (_current?.UserPlatform == platform)
        {
            SetSDKUserInfo(null, save: true);
        }
    }

    public string GetUniqueID() => GameUtils.GetUniqueId();

    public void LoginGuest(SignInCallback callback) => LoginDebug(callback, GetUniqueID());

    public void LoginDebug(SignInCallback callback, string debugID) => callback(
        new SDKUserInfo { UserPlatform = LoginType.Guest, UserPlatformUid = debugID, Token = GameUtils.GetBiGuestUserID() ?? "" }, null);

    public void LoginFb(SignInCallback callback) => SignIn(LoginType.Facebook, callback);

    public void LoginApple(SignInCallback callback) => SignIn(LoginType.Apple, callback);

    public void LoginGoogle(SignInCallback callback) => SignIn(LoginType.Google, callback);

    public void SignIn(LoginType platform, SignInCallback callback)
    {
        if (_providers.TryGetValue(platform, out var provider))
        {
            provider.SignIn(callback);
            return;
        }

        callback(null, QVAuthError.NotSupported);
    }

    /// <summary>Signs out of the current login's platform, without forgetting the login; does nothing when there is none.</summary>
    public void Logout(Action<bool> callBack)
    {
        if (_current is not null)
        {
            SignOut(_current.UserPlatform, callBack);
        }
    }

    /// <summary>Tells whoever waits for it that Google has signed the player out.</summary>
    public void LogoutGoogleCallBack() => (_providers.GetValueOrDefault(LoginType.Google) as GoogleSignIn)?.OnSignedOut();

    public void SignOut(LoginType platform, Action<bool> callBack)
    {
        if (_providers.TryGetValue(platform, out var provider))
        {
            provider.SignOut(callBack);
            return;
        }

        callBack(true);
    }
}
