namespace Game.Home;

/// <summary>Points at a growth row until it has reached a level; while the row is out of sight it shows which way to swipe.</summary>
public sealed class SoftGuide(UIMainGrowthPanel panel, Widget handToDown, Widget handToUp)
{
    private const string GuideEvent = "1";
    private const float CenterSeconds = 0.25f;

    private UIMain_AttributeItemView? _row;
    private int _targetLevel;
    private bool _wasOutside;

    public bool InGuide => _row != null;

    /// <summary>Points at an attribute's row until it has that level.</summary>
    public static void PointAt(int attributeID, int level) => MSG_TUTORIAL_EVENT.Post(GuideEvent, [$"{attributeID}", $"{level}"]);

    public void OnTutorialEvent(string information, string[] arguments)
    {
        HideHands();
        _row = null;
        if (information == GuideEvent)
        {
            ShowHand_GuideClick(Argument(0), Argument(1));
        }

        int Argument(int index) => int.TryParse(arguments.ElementAtOrDefault(index), out var value) ? value : 0;
    }

    public void Update()
    {
        if (_row == null)
        {
            return;
        }

        if (GetAttributeLv(_row.attributeID) >= _targetLevel)
        {
            HideHands();
            _row = null;
        }
        else
        {
            CheckPosition(_row, panel.List);
        }
    }

    public void HideHands()
    {
        _row?.DisplaySimpleHande(false);
        handToDown.Active = handToUp.Active = false;
    }

    private static int GetAttributeLv(int id) => SystemsManager.GetInstance().AttributeGrowthSystem.GetCurrentLv(id);

    private void ShowHand_GuideClick(int attributeID, int targetLevel)
    {
        if (panel.Rows.FirstOrDefault(row => row.attributeID == attributeID) is { } guided && GetAttributeLv(attributeID) < targetLevel)
        {
            (_row, _targetLevel, _wasOutside) = (guided, targetLevel, false);
        }
    }

    private void CheckPosition(UIMain_AttributeItemView row, ScrollView list)
    {
        var place = CheckTargetIsInContainer.Relate(row.WorldRect, list.WorldRect);
        handToUp.Active = place == CheckTargetIsInContainer.eRelativePosition.top;
        handToDown.Active = place == CheckTargetIsInContainer.eRelativePosition.bottom;
        var isOutside = handToUp.Active || handToDown.Active;
        row.DisplaySimpleHande(!isOutside);
        if (_wasOutside && !isOutside && !list.IsDragging)
        {
            list.GlideTo(list.OffsetCentering(row), CenterSeconds);
        }

        _wasOutside = isOutside;
    }
}
