/*
 * Uploads malformed or oversized saves as one player and compares the rank boards that another
 * player reads before and after. Each save is tried twice, first through the API and then put
 * straight into the SaveStore, so the boards have to cope with it even where the upload is
 * refused. ReadBoards leaves out the sender's own row, the only one that may change.
 */
using System.Text;
using Newtonsoft.Json.Linq;
using Server.Saves;

namespace Server.Tests;

/// <summary>Whatever a player uploads, the others go on getting the same replies, but for the row of that player.</summary>
public sealed class HostileSaveTests
{
    private static readonly string[] Boards = ["stagerank", "towerrank", "dungeonrank", "fishillustrationrank", "pvprank"];

    /// <summary>
    /// ME and OTHER are replaced by the two user ids in a plain text search, so a template must not
    /// contain these capitals elsewhere. The nickname with half a character is escaped twice and
    /// only turns up when the inner JSON is parsed. The endless name has 3,145,728 letters, the
    /// list 1,048,577 zeros.
    /// </summary>
    private static readonly Dictionary<string, string> Saves = new()
    {
        ["a time in another member's spelling"] = """{"UserID":"ME","Modules":{},"timestamp":"x"}""",
        ["somebody else's id in another spelling"] = """{"UserID":"ME","Modules":{},"userid":"OTHER"}""",
        ["half a character"] = """{"UserID":"ME","Modules":{"r_t_s_player_info_data":"{\"NickName\":\"\\ud800\"}","m":"\ud800"}}""",
        ["an endless name"] =
            $$$"""{"UserID":"ME","Modules":{"r_t_s_player_info_data":"{\"NickName\":\"{{{new string('x', 3 << 20)}}}\"}"}}""",
        ["a list for a record"] =
            $$$"""{"UserID":"ME","Modules":{"r_t_s_player_data":"[{{{string.Concat(Enumerable.Repeat("0,", 1 << 20))}}}0]"}}""",
        ["numbers beyond all numbers"] = """
            {"UserID":"ME","Modules":{"r_t_s_player_data":"{\"CombatEffectiveness\":{\"Number\":-1e308,\"Power\":1e300}}",
            "r_t_s_role_data":
            "{\"CurrentRoleID\":1e99,\"DataDic\":{\"_kwdRealDic\":{\"x\":{\"RoleID\":7,\"PromotionLv\":-5,\"RoleExp\":-1}}}}"}}
            """,
    };

    public static TheoryData<string> Kinds => [.. Saves.Keys];

    [Theory]
    [MemberData(nameof(Kinds))]
    public async Task AnUploadChangesNothingForOthers(string kind)
    {
        using var server = new TestServer();
        var (sender, other) = (await server.Join("sender"), await server.Join("other"));
        await sender.Call("saverecord", ("save", sender.PackSave()));
        await other.Call("saverecord", ("save", other.PackSave()));
        // The result is dropped: whatever the sender's own reading does to the boards shall have
        // happened before they are remembered.
        await ReadBoards(sender, sender);
        var before = await ReadBoards(other, sender);

        var save = Saves[kind].Replace("ME", sender.Login.userId).Replace("OTHER", other.Login.userId);
        var packed = Gzip.Pack(Encoding.UTF8.GetBytes(save));
        // The reply is not checked, as both accepting and refusing the save are allowed.
        using var upload = await sender.Post(sender.Sign("saverecord", ("save", Convert.ToBase64String(packed))));
        Assert.Equal(before, await ReadBoards(other, sender));

        // An earlier server may have accepted what this one does not.
        server.Backend.Get<SaveStore>().Add(long.Parse(sender.Login.userId), packed);
        Assert.Equal(before, await ReadBoards(other, sender));
    }

    private static async Task<string> ReadBoards(SimulatedPlayer reader, SimulatedPlayer sender)
    {
        var boards = new StringBuilder();
        foreach (var api in Boards)
        {
            var reply = await reader.Call(api, ("power", """{"number":1,"power":1}"""));
            // Measured with the sender's row still in it, so a name of three million letters fails
            // here although that row is left out of the comparison.
            Assert.InRange(reply.Length, 1, 200_000);
            var rows = JObject.Parse(reply)["RankData"]!.Where(row => (string?)row["Uid"] != sender.Login.userId);
            boards.AppendLine(string.Join('\n', rows.Select(row => row.ToString())));
        }

        return boards.ToString();
    }
}
