/*
 * Stores one id per avatar kind as text and checks ownership with HeadProxy whenever GetAvatarID
 * reads it. The four properties write through Choose, which calls SetAvatarID and then posts the
 * kind's message; SetAvatarID alone stays silent. Both remember the replaced id, which Fallback
 * tries before the default. HeadProxy calls RandomHeadIcon after its grants and
 * HandleUsingAvatar_losing after a removal.
 */
using System.Globalization;
using static Game.Players.HeadProxy.AvatarTableData;

namespace Game.Players;

// The avatars in use: the chosen one while it is owned, else the one before it, else the default of the kind.
public sealed partial class PlayerInfoProxy
{
    public const string PlatformHeadIcon = "0";

    public string HeadIconId
    {
        get => GetAvatarID(AvatarType.HeadIcon);
        set => Choose(AvatarType.HeadIcon, value, MSG_SETTING_HEADICON_CHANGED);
    }

    public string HeadFrameID
    {
        get => GetAvatarID(AvatarType.HeadFrame);
        set => Choose(AvatarType.HeadFrame, value, MSG_SETTING_HEAD_FRAME_CHANGED);
    }

    public string TitleFrameID
    {
        get => GetAvatarID(AvatarType.TitleFrame);
        set => Choose(AvatarType.TitleFrame, value, MSG_SETTING_TITLE_FRAME_CHANGED);
    }

    public string NickNameColorID
    {
        get => GetAvatarID(AvatarType.NickNameColor);
        set => Choose(AvatarType.NickNameColor, value, MSG_SETTING_NICKNAME_COLOR_CHANGED);
    }

    private static HeadProxy Avatars => HeadProxy.GetInstance();

    public string GetAvatarID(AvatarType kind)
    {
        var now = GetAvatarID_now(kind);
        // The platform picture is accepted without an ownership check, but only as a head icon.
        return (kind == AvatarType.HeadIcon && now == PlatformHeadIcon) || IsOwned(kind, now) ? now : Fallback(kind);
    }

    /// <summary>
    /// Gives the stored id without an ownership check, so it may name a lost avatar. Before loading
    /// it gives the default.
    /// </summary>
    public string GetAvatarID_now(AvatarType kind) => !IsLoaded ? GetAvatarID_default(kind) : kind switch
    {
        AvatarType.HeadIcon => Data.HeadIconId,
        AvatarType.HeadFrame => Data.HeadFrameID,
        AvatarType.TitleFrame => Data.TitleFrameID,
        AvatarType.NickNameColor => Data.NickNameColorID,
        _ => "",
    };

    public string GetAvatarID_previous(AvatarType kind) =>
        Data.AvatarType2PreviousID.GetValueOrDefault((int)kind) ?? GetAvatarID_default(kind);

    /// <summary>
    /// A declared kind with nothing owned gives "-1".
    /// </summary>
    public string GetAvatarID_default(AvatarType kind) => Enum.IsDefined(kind) ? HeadProxy.TextOf(Avatars.GetDefault(kind)) : "";

    /// <summary>Puts an avatar in use without telling anyone, and remembers the one before it.</summary>
    public void SetAvatarID(AvatarType kind, string id)
    {
        if (IsLoaded)
        {
            // Must be read before Store overwrites it: choosing 12 while 7 is in use keeps 7 as
            // the previous id.
            Data.AvatarType2PreviousID[(int)kind] = GetAvatarID_now(kind);
            Store(kind, id);
        }
    }

    public void HandleUsingAvatar_losing(AvatarType kind, string id)
    {
        // Needs the unchecked id. The avatar is already removed, so GetAvatarID would return its
        // replacement and the test would miss it.
        if (GetAvatarID_now(kind) == id)
        {
            // Fallback is worked out before SetAvatarID replaces the previous id. With 12 lost and
            // 7 before it, 7 comes into use if still owned and 12 becomes the previous id.
            SetAvatarID(kind, Fallback(kind));
        }
    }

    /// <summary>Gives a profile that has no head icon yet one of those the player owns.</summary>
    public void RandomHeadIcon()
    {
        // CreateData leaves "-1" here when no head icon is owned at that moment.
        if (Data.HeadIconId == HeadProxy.TextOf(HeadProxy.NoAvatar))
        {
            Data.HeadIconId = HeadProxy.TextOf(Avatars.GetUserRandomHeadIcon());
        }
    }

    // By now the starting avatars have been granted.
    public override void OnFinishedAfter()
    {
        // The head icon is left out because RandomHeadIcon fills it.
        foreach (var kind in new[] { AvatarType.HeadFrame, AvatarType.TitleFrame, AvatarType.NickNameColor })
        {
            if (GetAvatarID_now(kind) == "")
            {
                // Store is used directly so that the unset value is not remembered as a previous
                // avatar.
                Store(kind, GetAvatarID_default(kind));
            }
        }
    }

    /// <summary>
    /// Text that is not a whole number counts as not owned.
    /// </summary>
    private static bool IsOwned(AvatarType kind, string id) =>
        int.TryParse(id, CultureInfo.InvariantCulture, out var number) && Avatars.IsOwnAvatar(kind, number);

    private string Fallback(AvatarType kind) =>
        GetAvatarID_previous(kind) is var previous && IsOwned(kind, previous) ? previous : GetAvatarID_default(kind);

    private void Choose(AvatarType kind, string id, Message<string> changed)
    {
        if (IsLoaded)
        {
            SetAvatarID(kind, id);
            // Posted after storing, so a listener that reads the property sees the new state.
            // Before loading, nothing is stored or posted.
            changed.Post(id);
        }
    }

    private void Store(AvatarType kind, string id)
    {
        switch (kind)
        {
            case AvatarType.HeadIcon:
                Data.HeadIconId = id;
                break;
            case AvatarType.HeadFrame:
                Data.HeadFrameID = id;
                break;
            case AvatarType.TitleFrame:
                Data.TitleFrameID = id;
                break;
            case AvatarType.NickNameColor:
                Data.NickNameColorID = id;
                break;
        }
    }
}
