/*
 * Feeds the number and the damage bars of the level strip. BeginLevel picks the source by level
 * type and forgets the last level's boss and text, Watch catches the boss among the units reported
 * to it, and Update recomputes the score. BeginLevel reads whether the damage bar is active, so
 * the strip must be laid out before it is called.
 */
using Game.Modes.Dungeons;
using static Game.Config.GameConstants;

namespace Game.Battle;

/// <summary>The running score on the level strip: a gold dungeon's takings, or the damage stages of a boss.</summary>
public sealed class LevelScore(UILevelMsgComponents ui)
{
    private const float LeastShare = 0.001f;
    private const float TrailFrames = 15;

    private int _levelType;
    private OperationData _baseReward;
    private MonsterSprite? _boss;
    private OperationData? _shown;

    private static RocketInstanceAwardCalculate Stages => RocketInstanceAwardCalculate.GetInstance();

    public void BeginLevel(LevelTableData level, string stageIcon)
    {
        _levelType = level.levelType;
        _boss = null;
        _shown = null;
        var paysGold = _levelType == LEVEL_TYPE_GOLDCOIN;
        _baseReward = paysGold && DungeonLevel.Find(level) is { } dungeon ? dungeon.BaseReward : OperationData.Zero;
        ui.Score.Active = paysGold || ui.Damage.Active;
        ui.ScoreCaption.Active = paysGold;
        ui.ScoreIcon.Show(paysGold ? "icon-gold" : stageIcon);
        if (_levelType == LEVEL_TYPE_ROKECT)
        {
            Stages.Reset();
            Stages.ResetTable(_levelType);
        }
    }

    /// <summary>
    /// The first boss seen stays until the next BeginLevel; other units and null change nothing.
    /// </summary>
    public void Watch(BaseSprite? unit) => _boss ??= unit is MonsterSprite { IsBoss: true } boss ? boss : null;

    public void Update()
    {
        if (_levelType == LEVEL_TYPE_GOLDCOIN)
        {
            Show(UILevelMsgPresenter.GoldSoFar(_baseReward, _boss == null ? 0 : (_boss.Hp / _boss.HpMax).ToClip()).Round());
        }
        else if (ui.Damage.Active)
        {
            ShowStages();
        }
    }

    private void ShowStages()
    {
        Stages.Update();
        var share = ui.DamageFront.Value = Math.Clamp(Stages.currentHpBarProgressValue, LeastShare, 1);
        // The rear bar closes a fifteenth of the gap per call, at least 0.001, and stops at the
        // front one: from 0.8 towards 0.5 it moves by 0.02 to 0.78. When the share rises, Max
        // lifts it at once.
        ui.Damage.Value = Math.Max(share, ui.Damage.Value - Math.Max((ui.Damage.Value - share) / TrailFrames, LeastShare));
        Show((long)UILevelMsgPresenter.ShownBoxes(_levelType, Stages.awardBoxCount));
    }

    private void Show(OperationData score)
    {
        // BeginLevel leaves null here, so a new level's first score is written even when it is
        // zero.
        if (_shown != score)
        {
            _shown = score;
            ui.ScoreText.Text = score.ToString();
        }
    }
}
