/*
 * Holds one row of the card project table and works out from the clock whether the project runs.
 * Window turns the two opening parameters into a start and an exclusive end, in seconds, according
 * to the type; IsRunning and SecondsLeft compare it with the current time. A permanent project
 * never reads its window.
 */
using System.Globalization;

namespace Game.Meta;

/// <summary>A card project: when it runs, its pools, its pity cycle and its ticket.</summary>
[Table("gacha")]
public sealed record GachaRoleCardTableData(
    int id,
    [Field("GachaType")] GachaRoleCardTableType type,
    string OpenPara1,
    string OpenPara2,
    [Field("PoolId")] int normalPoolID,
    [Field("TenPoolId")] int lastPoolID_10,
    [Field("Maxtime")] int floorsNumber,
    [Field("MaxtimePoolId")] int floorsPoolID,
    int score,
    int roleID,
    [Field("CardBg")] string cardIconAsset,
    [Field("Bg")] string backgroundAsset,
    [Field("Text")] string describeText,
    [Field("GachaItem")] int drowItemID)
{
    public bool IsPermanent => type == GachaRoleCardTableType.Permanent;

    public bool IsRunning => IsPermanent || (TimeHelper.GetTimeStamp() >= Window.Start && SecondsLeft > 0);

    /// <summary>
    /// Zero for a permanent project means no countdown, not that it is over; after the end of a
    /// limited one it is negative.
    /// </summary>
    public long SecondsLeft => IsPermanent ? 0 : Window.End - TimeHelper.GetTimeStamp();

    /// <summary>Whether a group of rewards counts as the sure hit, whichever pool it was drawn from.</summary>
    public bool IsTriggerBigFloors(int groupID) =>
        Array.Exists(GachaRoleCardPoolTableData.GetPoolTableDataList(floorsPoolID), group => group.basicPoolGroupID == groupID);

    /// <summary>
    /// The end is exclusive: parameters 3 and 5 cover days 3, 4 and 5 whole, and a closing moment
    /// still counts for its own second.
    /// </summary>
    private (long Start, long End) Window => type switch
    {
        GachaRoleCardTableType.Limited_Birth => (StartOfDay(int.Parse(OpenPara1)), StartOfDay(int.Parse(OpenPara2) + 1)),
        GachaRoleCardTableType.Limited_Date => (Moment(OpenPara1), Moment(OpenPara2) + 1),
        _ => default,
    };

    /// <summary>
    /// With GetDaysFromFirstPlay at 4, day 5 starts at today's zero stamp and day 7 two days later.
    /// </summary>
    private static long StartOfDay(int playerDay) =>
        TimeHelper.GetTimeStamp_Zero() + (playerDay - 1L - TimeProxy.GetInstance().GetDaysFromFirstPlay()) * TimeHelper.SecondsPerDay;

    private static long Moment(string text) => TimeHelper.ConvertDT2Long(DateTime.Parse(text, CultureInfo.InvariantCulture));
}
