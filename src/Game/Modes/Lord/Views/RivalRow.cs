namespace Game.Modes.Lord;

/// <summary>Another player in a list of the lord screens: their leader, their power against the player's, and one thing to do.</summary>
public sealed class RivalRow : Image
{
    public const string Attack = "primary";
    public const string Hostile = "danger";
    public const string Peaceful = "secondary";

    public const string ConquerIcon = "icon-sword";
    public const string RevoltIcon = "icon-sk-horn";
    public const string LookIcon = "icon-sk-target";

    private string _uid = "";
    private Action? _action;

    /// <summary>Runs once the other player's info has come after a tap on their head.</summary>
    public Action? OnProfileShown { get; set; }

    private RivalRowComponents Parts => field ??= RivalRowComponents.Bind(this);

    /// <summary>The power is green when it is below that of the player's team.</summary>
    public void Show(SlavePlayerInfo rival, OperationData ownPower, FightData? powerToBeat = null)
    {
        _uid = rival.Uid;
        var (look, power) = (PlayerLook.Of(rival.Uid, rival), (OperationData)(powerToBeat ?? rival.FightPower));
        Parts.Leader.ShowRole(rival.LeaderId);
        Parts.Head.Show(look);
        Parts.PlayerName.Show(look);
        ShowPower(power, ownPower);
        ShowNote("");
    }

    /// <summary>Whose power counts where it is not the player's own.</summary>
    public void ShowPower(OperationData power, OperationData ownPower)
    {
        Parts.Power.Text = UIHelper.FormatAmount(power);
        Parts.Power.Color = Theme.ColorOf(power < ownPower ? "text-up" : "text-down");
    }

    /// <summary>The main level that the player has reached.</summary>
    public void ShowStage(string stage) => Parts.Stage.Text = stage;

    public void ShowLine(string? icon, string text)
    {
        Parts.LineIcon.Show(icon);
        Parts.Line.Text = text;
    }

    public void ShowAction(string key, string style, Action action, string? icon = null)
    {
        ShowNote("");
        _action = action;
        Parts.Act.Active = true;
        Parts.Act.Key = key;
        Parts.Act.Wear(style);
        Parts.ActIcon.Active = icon != null;
        Parts.ActIcon.Show(icon);
    }

    /// <summary>Words in the button's place.</summary>
    public void ShowNote(string text)
    {
        Parts.Act.Active = false;
        Parts.Note.Text = text;
    }

    protected override void OnBuilt()
    {
        Parts.Act.Clicked.Add(() => _action?.Invoke());
        Parts.Head.Clicked.Add(() => PvpPlayerInfo.RequestWithCallBack(_uid, RankType.STAGE, isShown =>
        {
            if (isShown)
            {
                OnProfileShown?.Invoke();
            }
        }));
    }
}
