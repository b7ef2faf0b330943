using static Game.Config.TableDatas;

namespace Game.Players;

public sealed partial class HeadProxy
{
    /// <summary>
    /// A head icon, head frame, title frame or nickname colour; <c>limitTime</c> is its lifetime in seconds, if above zero,
    /// and <c>offsetY</c> lifts a title frame to the line of a piece of news.
    /// </summary>
    [Table("avatar")]
    public sealed record AvatarTableData(
        int id,
        [Field("Type")] AvatarTableData.AvatarType avatarType,
        [Field("Resources")] string assetName,
        [Field("Resources_1")] string figureOrColor,
        [Field("Resources_2")] string fieldFigure,
        int getType,
        [Field("Get_Type1")] int getType_Parameter,
        string getKey,
        [Field("Get_Key_1")] string getKey_ParameterKey,
        [Field("Avatar_Name")] string nameKey,
        [Field("Time_Limit")] int limitTime,
        [Field("OffSize_Y")] int offsetY)
    {
        public const int OwnedByEveryone = 1;
        public const int ComesWithRole = 2;

        public enum AvatarType
        {
            HeadIcon = 1,
            HeadFrame = 2,
            TitleFrame = 3,
            NickNameColor = 4,
        }

        public string uiSpineAssetName => IsColor ? "" : figureOrColor;

        public string spineAssetName => IsColor ? "" : fieldFigure;

        /// <summary>Six or eight hexadecimal digits.</summary>
        public string nickNamecolor => IsColor ? figureOrColor : "";

        private bool IsColor => avatarType == AvatarType.NickNameColor;
    }
}
