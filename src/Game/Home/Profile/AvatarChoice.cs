using AvatarType = Game.Players.HeadProxy.AvatarTableData.AvatarType;

namespace Game.Home;

/// <summary>One avatar that the player can look at and perhaps use. The picture of their sign-in platform has no row.</summary>
public sealed record AvatarChoice(AvatarType Kind, HeadProxy.AvatarTableData? Row)
{
    private const int Prize = 3;

    public string Id { get; } = Row == null ? PlayerInfoProxy.PlatformHeadIcon : HeadProxy.TextOf(Row.id);

    public bool IsOwned => Row == null || Avatars.IsOwnAvatar(Kind, Row.id);

    public bool IsInUse => Profile.GetAvatarID(Kind) == Id;

    public bool IsUnseen => Row != null && IsOwned && Avatars.ExitRedDot(Kind, Row.id);

    /// <summary>The name, with the time left if it runs out.</summary>
    public string Name => Row == null ? ""
        : Avatars.GetRemainingTime(Row.id) is { Length: > 0 } left ? $"{Localization.Format(Row.nameKey)} <color=#FF6B62>({left})</color>"
        : Localization.Format(Row.nameKey);

    public string HowToObtain =>
        Localization.Format(Row?.getKey, $"<color=#A5E87E>{Localization.Format(Row?.getKey_ParameterKey)}</color>");

    private static HeadProxy Avatars => HeadProxy.GetInstance();

    private static PlayerInfoProxy Profile => PlayerInfoProxy.GetInstance();

    /// <summary>All of a kind by id; among head icons the platform's picture comes first, then the owned ones, prizes ahead.</summary>
    public static List<AvatarChoice> AllOf(AvatarType kind)
    {
        var choices = Avatars.tableDatas.Values.Where(row => row.avatarType == kind).OrderBy(row => row.id)
            .Select(row => new AvatarChoice(kind, row));
        if (kind != AvatarType.HeadIcon)
        {
            return [.. choices];
        }

        var picture = new AvatarChoice(kind, Row: null);
        var sorted = choices.OrderByDescending(choice => (choice.IsOwned, choice.Row!.getType == Prize));
        return picture.IsInUse || Profile.HeadIconUrl.Length > 0 ? [picture, .. sorted] : [.. sorted];
    }

    public void MarkSeen()
    {
        if (Row != null && IsOwned)
        {
            Avatars.AddClickRecord(Kind, Row.id);
        }
    }

    /// <summary>How the player would look with it.</summary>
    public PlayerLook TryOn() => Kind switch
    {
        AvatarType.HeadIcon => PlayerLook.Own with { HeadIconId = Id, IsPreview = true },
        AvatarType.HeadFrame => PlayerLook.Own with { HeadFrameId = Id, IsPreview = true },
        AvatarType.NickNameColor => PlayerLook.Own with { NickNameColorId = Id, IsPreview = true },
        _ => PlayerLook.Own,
    };

    public void Use()
    {
        switch (Kind)
        {
            case var _ when IsInUse || !IsOwned:
                break;
            case AvatarType.HeadIcon:
                Profile.HeadIconId = Id;
                break;
            case AvatarType.HeadFrame:
                Profile.HeadFrameID = Id;
                break;
            case AvatarType.TitleFrame:
                Profile.TitleFrameID = Id;
                break;
            case AvatarType.NickNameColor:
                Profile.NickNameColorID = Id;
                break;
        }
    }
}
