using System.Globalization;
using System.Text.RegularExpressions;

namespace Proj_pavik;

/// <summary>Calculates the formulas that stand between square brackets in texts of the tables.</summary>
/// <remarks>Intermediate results are texts, in which decimals are rounded to two places. The caller reads numbers from the final text.</remarks>
public static partial class StrFormulaCalculateUtils
{
    private const string OpeningParenthesis = "(";
    private const string ClosingParenthesis = ")";

    [GeneratedRegex(@"[-+*/()^]|[^-+*/()^\n]+")]
    private static partial Regex TokenRegex { get; }

    [GeneratedRegex(@"^\d+(\.\d+)?$")]
    private static partial Regex NumberRegex { get; }

    /// <summary>Returns the text with each formula replaced by its value, beginning with the innermost brackets.</summary>
    /// <exception cref="FormatException">An opening or closing square bracket is missing.</exception>
    /// <exception cref="InvalidOperationException">An operator lacks a number, or a parenthesis is missing. Numbers can't have signs or spaces.</exception>
    public static string stringConvor(string text)
    {
        text = text.Replace("--", "+").Replace("+-", "-").Replace("-+", "-");
        while (text.Contains('['))
        {
            var end = text.IndexOf(']');
            var start = end < 0 ? -1 : text.LastIndexOf('[', end);
            if (start < 0)
                throw new FormatException($"The brackets of '{text}' do not match.");
            var piece = text[start..(end + 1)];
            text = text.Replace(piece, Evaluate(piece[1..^1].Trim()));
        }

        return text;
    }

    private static string Evaluate(string formula)
    {
        if (formula.Any(char.IsAsciiLetter))
        {
            Utils_Log.LogError("含有字母，有属性名称错误:" + formula);
            return formula;
        }

        var values = new Stack<string>();
        foreach (var token in ToPostfix(formula))
            values.Push(NumberRegex.IsMatch(token) ? token : ApplyOperator(token, right: values.Pop(), left: values.Pop()));
        var value = values.Pop();
        return Utils_Regex.Regex_Int.IsMatch(value) ? Utils_Mathf.StrToInt(value).ToString(CultureInfo.InvariantCulture) : value;
    }

    // Text that is neither a number nor an operator is dropped; Evaluate then throws, because the operator beside it lacks a value.
    private static List<string> ToPostfix(string formula)
    {
        var output = new List<string>();
        var waiting = new Stack<string>();
        foreach (var token in TokenRegex.Matches(formula).Select(static match => match.Value))
        {
            if (NumberRegex.IsMatch(token))
            {
                output.Add(token);
            }
            else if (token == ClosingParenthesis)
            {
                while (waiting.Pop() is not OpeningParenthesis and var inner)
                    output.Add(inner);
            }
            else if (token == OpeningParenthesis)
            {
                waiting.Push(token);
            }
            else if (GetPrecedence(token) is > 0 and var precedence)
            {
                while (waiting.TryPeek(out var earlier) && GetPrecedence(earlier) >= precedence)
                    output.Add(waiting.Pop());
                waiting.Push(token);
            }
        }

        output.AddRange(waiting);
        return output;
    }

    // An opening parenthesis has priority 0, so that the operators after it leave it on the stack.
    private static int GetPrecedence(string token) => token switch
    {
        "+" or "-" => 1,
        "*" or "/" => 2,
        "^" => 3,
        _ => 0,
    };

    private static string ApplyOperator(string sign, string right, string left)
        => sign == "/" || left.Contains('.') || right.Contains('.')
            ? ApplyOperator(sign, Utils_Mathf.StrToFloat(left), Utils_Mathf.StrToFloat(right)).ToString("f2", CultureInfo.InvariantCulture)
            : ApplyOperator(sign, Utils_Mathf.StrToInt(left), Utils_Mathf.StrToInt(right)).ToString(CultureInfo.InvariantCulture);

    // In the tables' formulas, the base of a power stands to the right of the ^.
    private static float ApplyOperator(string sign, float left, float right) => sign switch
    {
        "+" => left + right,
        "-" => left - right,
        "*" => left * right,
        "/" => right == 0 ? 0 : left / right,
        "^" => Utils_Mathf.ToSingle(Math.Pow(right, left)),
        _ => 0,
    };

    private static int ApplyOperator(string sign, int left, int right) => sign switch
    {
        "+" => left + right,
        "-" => left - right,
        "*" => left * right,
        "^" => Utils_Mathf.RoundToInt(Math.Pow(right, left)),
        _ => 0,
    };
}
