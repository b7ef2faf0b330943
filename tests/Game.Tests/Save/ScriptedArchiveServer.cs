using Newtonsoft.Json;

namespace Game.Tests;

/// <summary>An archive server that keeps each account's last upload and answers in the next frame, or when the test lets it.</summary>
public sealed class ScriptedArchiveServer : IArchiveServer
{
    private readonly List<Action> _held = [];

    public string UserID { get; set; } = "ann";

    public string Country => "";

    public bool IsGuest { get; set; }

    public bool IsOnThisDevice { get; set; }

    public Dictionary<string, string> Records { get; } = [];

    public List<(string Api, string User, Dictionary<string, string> Fields)> Requests { get; } = [];

    /// <summary>Replies that replace the server's own, by API; null is a failed request.</summary>
    public Dictionary<string, string?> Replies { get; } = [];

    public bool HoldsReplies { get; set; }

    public List<string> UploadForces => [.. Requests.Where(it => it.Api == "saverecord").Select(it => it.Fields["force"])];

    public void Post(string api, Dictionary<string, string> fields, Action<string?> onReply)
    {
        Requests.Add((api, UserID, fields));
        var reply = Replies.TryGetValue(api, out var scripted) ? scripted : Answer(api, fields);
        _held.Add(() => onReply(reply));
        if (!HoldsReplies)
        {
            Release();
        }
    }

    public void Release()
    {
        HoldsReplies = false;
        _held.ForEach(Stage.Post);
        _held.Clear();
    }

    private string Answer(string api, Dictionary<string, string> fields)
    {
        if (api == "saverecord")
        {
            Records[UserID] = fields["save"];
            return """{"success":true}""";
        }

        var save = Records.GetValueOrDefault(UserID) ?? new RTSManager.SaveBundle { UUID = RTSManager.SaveBundle.NewAccount }.Pack();
        return JsonConvert.SerializeObject(new { save, ServerId = "7" });
    }
}
