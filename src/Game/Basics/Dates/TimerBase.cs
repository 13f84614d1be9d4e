namespace Proj_pavik;

/// <summary>A time that comes every day or, if the day of the week isn't 0, once a week: 1 for Monday to 7 for Sunday.</summary>
public sealed class TimerBase(int week, int hour, int minute, int second)
{
    public int TimerWeek = week;
    public int TimerHour = hour;
    public int TimerMinute = minute;
    public int TimerSecond = second;
}
