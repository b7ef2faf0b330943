/*
 * Checks the arithmetic behind attributes: how contributions join into a value, how records are
 * pooled, how table cells are read and how values are shown. Contributions are written as
 * slot=value, and each becomes a record in a RoleProperty that works out the result. The remaining
 * tests call the parser and the formatter directly.
 */
using System.Globalization;
using Slot = Game.Battle.AttributeFormulaParameters.Type;

namespace Game.Tests;

public sealed class FormulaTests : ProgressTest
{
    /// <summary>
    /// In the third case 60 + 40 = 100 and 0.1 + 0.2 = 0.3 give 100 x 1.3 = 130. In the fourth,
    /// different slots multiply, and 301 is added at the end: 100 x 1.1 x 1.2 + 5 = 137. Slots 0,
    /// 302 and 999 change nothing.
    /// </summary>
    [Theory]
    [InlineData("201=0.5", 0)]
    [InlineData("301=7", 7)]
    [InlineData("10=60 103=40 201=0.1 201=0.2", 130)]
    [InlineData("10=100 201=0.1 615=0.2 301=5", 137)]
    [InlineData("10=100 450=-1 301=5", 5)]
    [InlineData("10=100 0=9 302=9 999=9", 100)]
    public void SameSlotsAddUpAndDifferentSlotsMultiply(string contributions, double expected)
    {
        var container = new RoleProperty { AutoRefreshValue = true };
        container.AddProperty(new Property(Attack));
        // The position serves as the provider, so two entries for slot 201 come from different
        // providers and do not overwrite each other.
        foreach (var (provider, pair) in contributions.Split(' ').Select(text => text.Split('=')).Index())
        {
            var record = AttributeFormulaParameters.GetInstance(Attack, (SystemType_AttributeRelated)provider);
            record[int.Parse(pair[0])] = float.Parse(pair[1], CultureInfo.InvariantCulture);
            container.AddParameters(Attack, record, null);
        }

        Near(expected, container[Attack]);
    }

    [Fact]
    public void ARecycledRecordComesBackEmpty()
    {
        var used = AttributeFormulaParameters.GetInstance(Attack, SystemType_AttributeRelated.RoleSystem);
        used[Slot.ModifiedValue_A] = 0.25f;
        used[Slot.ModifiedValue_B] = 0.5f;
        Assert.Equal(0.375f, AttributeCalculationFormula.CalculateShow(used), 1e-5);
        used.Recycle();

        var fresh = AttributeFormulaParameters.GetInstance(Health, SystemType_AttributeRelated.Trait);
        // The pool hands out the same object, so anything left over would show up in its new role;
        // the text must hold the new attribute and provider and no values.
        Assert.Same(used, fresh);
        Assert.Equal("属性ID: 102, 系统类型: Trait(-系统ID=18), 参数字典 ]; ", fresh.ToString(withAttributeID: true));
    }

    /// <summary>
    /// A cell reads roles&amp;attribute&amp;slot. Unknown roles in a list are skipped without an
    /// error, down to an empty result, while a single unknown role gives the blank mark -1:-1:0 and
    /// an error. Four parts give the blank mark with no error.
    /// </summary>
    [Theory]
    [InlineData("1&101&201", "1:101:201", 0)]
    [InlineData("1|2|x&102&101", "1:102:101 2:102:101", 0)]
    [InlineData("1 & 127 & 101", "1:127:101", 0)]
    [InlineData("1&&101&201", "1:101:201", 0)]
    [InlineData("x|y&101&201", "", 0)]
    [InlineData("", "-1:-1:0", 0)]
    [InlineData("1&101&201&5", "-1:-1:0", 0)]
    [InlineData("1&101&999", "-1:-1:0", 1)]
    [InlineData("1&abc&201", "-1:-1:0", 1)]
    [InlineData("x&101&201", "-1:-1:0", 1)]
    public void CellsNameTheirTargets(string cell, string expected, int errors)
    {
        var marks = AttributeParametersMark.ReadString_A(cell);

        Assert.Equal(expected, string.Join(' ', marks.Select(m => $"{m.affectedRoleType}:{m.affectedAttributeID}:{(int)m.parameterType}")));
        Assert.Equal(errors, Errors.Length);
    }

    /// <summary>
    /// Null means that the attribute is left out of the list. Attribute 117 is hidden at 1 and
    /// shown at 1.5, while 105 already shows 0.25.
    /// </summary>
    [Theory]
    [InlineData(101, 12340, "12.34A")]
    [InlineData(101, 0, null)]
    [InlineData(100, 5, null)]
    [InlineData(105, 0.25, "25%")]
    [InlineData(117, 1, null)]
    [InlineData(117, 1.5, "150%")]
    [InlineData(109, -0.1, null)]
    public void TheAttributeListFollowsTheShowConditions(int attribute, double value, string? expected) =>
        Assert.Equal(expected, AttributeMsgTableData.FormatForList(attribute, value));

    [Fact]
    public void ABonusCanBeToldAsTheWholeFactor()
    {
        // This row makes the format count the base in, so 0.25 reads as 125% and not 25%.
        TableDatas.LoadCsv(AttributeMsgTableData.TableName, "ID,ValueType,ShowCondition\n105,1,1");

        Assert.Equal("125%", AttributeMsgTableData.FormatForList(105, 0.25f));
    }
}
