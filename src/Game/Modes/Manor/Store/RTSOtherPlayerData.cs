/*
 * Keeps an opponent in the save, so that the player met on a challenge square stays the same one
 * until the square is done with. Of copies a ManorPlayer into the saved form, fighters and stake
 * factors included, and Look turns the saved fields back into what the interface shows of a
 * player.
 */
namespace Game.Modes.Manor;

/// <summary>A rival who waits on a challenge square.</summary>
public sealed partial class RTSOtherPlayerData : ArchivesModelBase
{
    public partial string Uid { get; set; } = "";

    public partial string NickName { get; set; } = "";

    public partial string HeadIconId { get; set; } = "";

    public partial string HeadIconUrl { get; set; } = "";

    /// <summary>
    /// Held in the saved number form; Of converts the player's value by way of OperationData.
    /// </summary>
    public partial RTSOperationData FightData { get; set; }

    public partial KwdList<RTSItemData> RoleData { get; set; }

    /// <summary>The factor of the stake that a win pays.</summary>
    public partial float WinCoinNum { get; set; }

    public partial float LoseCoinNum { get; set; }

    public partial string HeadFrameId { get; set; } = "";

    public partial string TitleFrameId { get; set; } = "";

    public partial string NickNameColorId { get; set; } = "";

    public partial int VipLevel { get; set; }

    public static RTSOtherPlayerData Of(ManorPlayer player)
    {
        // Absent texts become empty ones, so the text fields filled here never hold null.
        var saved = new RTSOtherPlayerData
        {
            Uid = player.Uid,
            NickName = player.NickName ?? "",
            HeadIconId = player.HeadIconId ?? "",
            HeadIconUrl = player.HeadIconUrl ?? "",
            FightData = ((OperationData)player.FightData).ToRTSOperationData(),
            WinCoinNum = player.WinCoinNum,
            LoseCoinNum = player.LoseCoinNum,
            HeadFrameId = player.HeadFrameId ?? "",
            TitleFrameId = player.TitleFrameId ?? "",
            NickNameColorId = player.NickNameColorId ?? "",
            VipLevel = player.VipLevel,
        };
        // The list is filled in place, hero by hero, with only id, level and stars kept.
        foreach (var hero in player.RoleData)
        {
            saved.RoleData.Add(new RTSItemData { ItemId = hero.ItemId, PropLevel = hero.PropLevel, StarLevel = hero.StarLevel });
        }

        return saved;
    }

    public PlayerLook Look() => new(Uid, NickName, HeadIconId, HeadIconUrl, HeadFrameId, NickNameColorId, VipLevel);
}
