using AvatarType = Game.Players.HeadProxy.AvatarTableData.AvatarType;

namespace Game.UI;

public static partial class UICommonTools
{
    /// <summary>The row of an avatar, or that of the player's default one of the type when the id names none.</summary>
    public static HeadProxy.AvatarTableData? FindAvatar(AvatarType type, string? avatarId) =>
        Rows<HeadProxy.AvatarTableData>.Find(avatarId) is { } row && row.avatarType == type
            ? row
            : Rows<HeadProxy.AvatarTableData>.Find(HeadProxy.GetInstance().GetDefault(type));

    public static void LoadHeadIcon(Image? image, string? avatarId) => LoadAvatar(AvatarType.HeadIcon, image, avatarId);

    public static void LoadHeadFrame(Image? image, string? avatarId) => LoadAvatar(AvatarType.HeadFrame, image, avatarId);

    public static void LoadTitleFrame(Image? image, string? avatarId) => LoadAvatar(AvatarType.TitleFrame, image, avatarId);

    public static Color GetNickNameColor_color(string? avatarId) =>
        Color.TryParse(Rows<HeadProxy.AvatarTableData>.Find(avatarId)?.nickNamecolor, out var color) ? color : Color.White;

    /// <summary>A nickname in its colour, safe to put inside a rich text.</summary>
    public static string FormatNickNameWithColor(string nickName, string? avatarId) =>
        Rows<HeadProxy.AvatarTableData>.Find(avatarId) is { nickNamecolor.Length: > 0 } row
            ? $"<color=#{row.nickNamecolor}>{NickName.Literal(nickName)}</color>"
            : NickName.Literal(nickName);

    // An animated avatar is a figure in place of the sprite.
    private static void LoadAvatar(AvatarType type, Image? image, string? avatarId)
    {
        if (image == null)
        {
            return;
        }

        var row = FindAvatar(type, avatarId);
        var figureName = row?.uiSpineAssetName ?? "";
        var figure = image.GetBelow<FigureView>(includeInactive: true)
            ?? (figureName.Length > 0 ? AddFigure(image) : null);
        figure?.Figure = figureName;
        image.Show(figureName.Length > 0 ? null : row?.assetName);
    }

    // It lies under whatever else the image holds, such as the words on a title frame.
    private static FigureView AddFigure(Image image)
    {
        var figure = WidgetBuilder.Create<FigureView>(image);
        figure.MoveToFirst();
        return figure;
    }
}
